export { RichText as Display } from './RichText';
