/** What the rest of the client takes of the buttons. */
export { AddButton } from './AddButton';
export { ArrowButton } from './ArrowButton';
export { Button } from './Button';
export { Button2 } from './Button2';
export { AI_BUTTON_SIZE, BUTTON_SIZE, BUTTON_VARIANT } from './buttonConstants';
export { CloseIconButton } from './CloseIconButton';
export { ExpandButton } from './ExpandButton';
export { IconButton } from './IconButton';
export { SplitButton } from './SplitButton';
export { StyledButton } from './StyledButton';
