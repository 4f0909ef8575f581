import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { delete: 'Delete' },
  employee: {
    primaryIdNumber: 'Main identity number',
    primaryIdNumberType: 'Kind of identity number',
    ssnvs: { ssnvsLink: 'Verify this number' },
  },
});
