import { HybridMessenger } from '../../../core/device/HybridMessenger';
import { createHybridRequest } from '../../../core/device/hybridRequests';

/** Asks the company's site, held in a frame, to take over the punches that are kept on the device. */
export const PunchExportService = {
  /** Without such a frame the punches stay where they are, and there is nobody to ask. */
  hasReceiver: () => HybridMessenger.hasPeer(),
  exportPunches: createHybridRequest<[]>('EXPORT_PUNCHES'),
};
