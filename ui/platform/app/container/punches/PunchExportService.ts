import { HybridMessenger } from '../../../core/device/HybridMessenger';
import { createHybridRequest } from '../../../core/device/hybridRequests';

/** Requests that the company's site, which runs in a frame, takes over the punches on the device. */
export const PunchExportService = {
  /** Whether the company's site runs in a frame of this page. If not, the punches stay on the device. */
  hasReceiver: () => HybridMessenger.hasPeer(),
  exportPunches: createHybridRequest<[]>('EXPORT_PUNCHES'),
};
