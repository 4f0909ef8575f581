export { ClickableSuggestions as Display } from './ClickableSuggestions';
