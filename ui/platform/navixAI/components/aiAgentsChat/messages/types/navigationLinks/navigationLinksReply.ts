export { NavigationLinks as Display } from './NavigationLinks';
