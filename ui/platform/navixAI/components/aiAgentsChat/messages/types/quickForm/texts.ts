/*
 * Registers the default texts of the quick form under the keys `core`, `time` and `navixAI`;
 * `{fieldLabel}` is a placeholder within its message.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    validationErrors: { required: '{fieldLabel} is required.' },
    select: 'Select',
  },
  time: { viewTimesheet: 'View timesheet' },
  navixAI: {
    quickForm: {
      choose: 'Choose…',
      browse: 'Browse and select items',
      notCollected: 'Your entries couldn’t be read. Nothing was sent.',
    },
  },
});
