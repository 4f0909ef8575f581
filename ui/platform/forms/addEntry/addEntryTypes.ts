export const DEBIT_CREDIT_TYPE = { CREDIT: 'C', DEBIT: 'D' } as const;
export const ENTRY_TYPE = { BANK: '1', EMPLOYEE: '2', MANUAL: '3', VENDOR: '4' } as const;
export const ACCOUNT_TYPE = { CHECKING: '1', SAVING: '2' } as const;
export const ENTRY_MAX_LENGTH = { INPUT: 35, TEXTAREA: 80 } as const;

export const ENTRY_FIELDS = {
  ABA: 'aba',
  DC: 'dc',
  ACCOUNT: 'account',
  /** The type of the bank account. The type of the payment is in "type". */
  BANK_ACCOUNT_TYPE: 'entryType',
  RECEIVING_NAME: 'receivingName',
  ADDENDA: 'addenda',
  BANK: 'bank',
  EMPLOYEE: 'employee',
  VENDOR: 'vendor',
} as const;

export const CANADA = 'CAN';

/** The cells of a payment, in the order in which they are validated. */
export const CELL_KEYS = [
  ...(['dc', 'amount', 'type', 'bank', 'employee', 'vendor'] as const),
  ...(['aba', 'account', 'entryType', 'receivingName', 'addenda'] as const),
];
export type CellKey = (typeof CELL_KEYS)[number];

/** The cell in which the user looks up the payee, by the type of the payment. */
export const LOOKUP_OF_TYPE: Record<string, LookupKey | undefined> = {
  [ENTRY_TYPE.BANK]: 'bank',
  [ENTRY_TYPE.EMPLOYEE]: 'employee',
  [ENTRY_TYPE.VENDOR]: 'vendor',
};
export type LookupKey = 'bank' | 'employee' | 'vendor';
export const LOOKUP_KEYS: readonly LookupKey[] = ['bank', 'employee', 'vendor'];

interface ServerMessage {
  severity: string;
  text: string;
}

export interface AddEntryCell {
  /** The text in the payment's cell. Amounts are in the user's number format. */
  value: string;
  isRequired?: boolean;
  isHasError?: boolean;
  isReadOnly?: boolean;
  options?: { value: string; label: string }[];
  countryId?: string;
  messages?: ServerMessage[];
}

/** A payment with all that is needed to render it. The service stores payments in this form. */
export type AddEntryItem = Record<CellKey, AddEntryCell>;

export interface ReceivingBankInfo {
  messages?: ServerMessage[];
  routing_num?: string;
  account_num?: string;
  account_type?: string;
  name?: string;
}

/** Whether the message is a warning or an error about the bank account. */
export const isDoubt = ({ severity }: ServerMessage) => severity === 'WARN' || severity === 'ERROR';
