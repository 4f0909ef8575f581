import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    audit: 'Audit',
    auditOptionA: 'Box 4 <> (Box 3 + Box 7) *',
    auditOptionB: 'Box 6 <> Box 5 *',
    auditOptionC: 'Box 1 <> Box 16 Within $',
    auditOptionD: 'Employee: Form W2 Address <> Current Address',
    auditT4OptionA: 'Box 18 <> Box 24 *',
    auditT4OptionB: 'Employee: Form T4 Address <> Current Address',
    within: 'Within$',
  },
});
