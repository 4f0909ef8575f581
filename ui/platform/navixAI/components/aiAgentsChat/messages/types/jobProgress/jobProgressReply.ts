export { JobProgress as Display } from './JobProgress';
