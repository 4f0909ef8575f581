import { IconButton, type IconButtonProps } from '../buttons/IconButton';

/** A button that leads to the first or the last page. With little room, this button is hidden first. */
export const PageEndButton = (props: IconButtonProps) => (
  <div className="c-pagination2__nav-control-extra-button">
    <IconButton modifiers="m-extra-small-icon" {...props} />
  </div>
);
