export { TextMessage as Display } from './TextMessage';
