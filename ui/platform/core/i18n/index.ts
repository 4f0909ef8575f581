export { localize } from './localize';
