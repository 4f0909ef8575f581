/*
 * Registers the texts of the role form and of the question asked before declining.
 * `sectionDescription` and `panel` are two halves of a sentence with the panel's name between
 * them, so the space that ends one and the space that starts the other must stay.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { confirm: 'Confirm', noThanksButton: 'No, thanks' },
  core: {
    loading: 'Loading',
    of: 'of',
    automatedRoleChange: {
      panelDescription:
        'Your role was changed because your work has changed. Check it, and confirm the one that fits.',
    },
    optIn: {
      title: 'Help that fits your work',
      sectionTitle: 'What a role does',
      sectionDescription: 'Take on a role, and ',
      panel:
        ' shows topics and steps that go with it. You can still see and do everything you could before.',
      sectionQuestion: 'Is this you?',
      confirmationMessage: 'Your role is now {role}.',
      confirmationTitle: 'Continue without a role?',
      confirmationQuestion: 'Help will stay as general as it is now.',
      previousRole: 'Previous role',
      nextRole: 'Next role',
    },
  },
});
