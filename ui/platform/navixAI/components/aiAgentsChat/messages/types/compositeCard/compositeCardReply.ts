export { CompositeCardWrapper as Display } from './CompositeCardWrapper';
