import { DataService } from '../../services/DataService';
import type { LookupKey, ReceivingBankInfo } from './addEntryTypes';

class ReceivingBankInfoServiceClass extends DataService {
  /** The bank account of a bank, an employee or a vendor. */
  loadBankAccountData(id: string | number, kind: LookupKey) {
    const path = `/ui/payment-warehouse/receiving-bank-info/${encodeURIComponent(id)}`;
    return this.read<ReceivingBankInfo>(path, { type: kind.toUpperCase() });
  }
}

export const ReceivingBankInfoService = new ReceivingBankInfoServiceClass();
