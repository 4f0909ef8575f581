import { Device } from '../../../core/shell/Device';
import './IosClickBlocker.css';

/** Covers a read-only input, since a tap on the input would open the keyboard on iPhones. */
export const IosClickBlocker = ({ isReadOnly }: { isReadOnly?: boolean }) =>
  isReadOnly && Device.ios && Device.mobile ? (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: takes the focus instead of the input.
    <span className="c-ios-click-blocker" tabIndex={0} />
  ) : null;
IosClickBlocker.displayName = 'IosClickBlocker';

export const isIOSDevice = () => Device.ipad || Device.iphone;
