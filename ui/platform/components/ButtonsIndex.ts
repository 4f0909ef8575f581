/** Buttons that code outside this library uses. */

export { SplitButton } from './buttonRows/SplitButton';
export { AddButton } from './buttons/AddButton';
export { ArrowButton } from './buttons/ArrowButton';
export { Button } from './buttons/Button';
export { Button2 } from './buttons/Button2';
export { AI_BUTTON_SIZE, BUTTON_SIZE, BUTTON_VARIANT } from './buttons/buttonConstants';
export { CloseIconButton } from './buttons/CloseIconButton';
export { ExpandButton } from './buttons/ExpandButton';
export { IconButton } from './buttons/IconButton';
export { StyledButton } from './buttons/StyledButton';
