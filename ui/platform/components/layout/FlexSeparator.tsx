import { classNames } from '../../core/dom/domUtils';

/** A line between two items of a grid. */
export const FlexSeparator = ({ isFullHeight = false }: { isFullHeight?: boolean }) => (
  <li className={classNames('m-separator', isFullHeight && 'm-full-height')} />
);
FlexSeparator.displayName = 'FlexSeparator';
