import { Device } from './Device';

/** Whether what has a version for phones is drawn in it: in the phone app, or where the address wants it. */
export const isMobileLayout = () =>
  Device.hybrid || Device.isForceMobileView() || !Device.isCssGridSupported();
