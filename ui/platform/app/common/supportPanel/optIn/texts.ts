import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { confirm: 'Confirm', noThanksButton: 'No, thanks' },
  core: {
    loading: 'Loading',
    of: 'of',
    automatedRoleChange: {
      panelDescription:
        'Your role was changed because your work has changed. Have a look at it, and confirm the one that fits.',
    },
    optIn: {
      title: 'Help that fits your work',
      sectionTitle: 'What a role does',
      sectionDescription: 'Take on a role, and ',
      panel: ' shows topics and steps that go with it. You see and may do no less than before.',
      sectionQuestion: 'Is this you?',
      confirmationMessage: 'Your role is now {role}.',
      confirmationTitle: 'Go on without a role?',
      confirmationQuestion: 'The help then stays as general as it is now.',
      previousRole: 'Previous role',
      nextRole: 'Next role',
    },
  },
});
