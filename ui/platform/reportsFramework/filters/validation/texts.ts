/*
 * Registers the English labels of the audit when imported; components then look them up by key,
 * such as `reports.auditOptionC`, which already contains "within $".
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    audit: 'Audit',
    auditOptionA: 'Box 4 <> (Box 3 + Box 7) *',
    auditOptionB: 'Box 6 <> Box 5 *',
    auditOptionC: 'Box 1 <> Box 16 within $',
    auditOptionD: 'Employee: Form W-2 address <> current address',
    auditT4OptionA: 'Box 18 <> Box 24 *',
    auditT4OptionB: 'Employee: Form T4 address <> current address',
    within: 'Within $',
  },
});
