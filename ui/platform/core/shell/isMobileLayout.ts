import { Device } from './Device';

/** Whether components render their version for phones: in the phone app, or if the address demands it. */
export const isMobileLayout = () =>
  Device.hybrid || Device.isForceMobileView() || !Device.isCssGridSupported();
