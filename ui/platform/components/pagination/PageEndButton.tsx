import { IconButton, type IconButtonProps } from '../buttons/IconButton';

/** A button for the first or the last page, which is hidden first when there is little room. */
export const PageEndButton = (props: IconButtonProps) => (
  <div className="c-pagination2__nav-control-extra-button">
    <IconButton modifiers="m-extra-small-icon" {...props} />
  </div>
);
