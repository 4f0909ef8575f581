import { Device } from '../../../core/shell/Device';
import './IosClickBlocker.css';

/** Lies over a read-only input, since a tap on one opens the keyboard of an iPhone all the same. */
export const IosClickBlocker = ({ isReadOnly }: { isReadOnly?: boolean }) =>
  isReadOnly && Device.ios && Device.mobile ? (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: it takes the focus in the input's place.
    <span className="c-ios-click-blocker" tabIndex={0} />
  ) : null;
IosClickBlocker.displayName = 'IosClickBlocker';

export const isIOSDevice = () => Device.ipad || Device.iphone;
