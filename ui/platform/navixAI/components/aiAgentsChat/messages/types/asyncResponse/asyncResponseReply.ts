export { AsyncResponseMessage as Display } from './AsyncResponseMessage';
