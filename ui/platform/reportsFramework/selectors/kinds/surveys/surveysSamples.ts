import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  HRSurvey: { label: 'Survey', filled: { id: '2', display_name: 'Safety week' } },
  HRSurveyCollector: {
    label: 'Collectors',
    options: {
      collectors: [
        { id: 4, start_date: '2026-03-02', end_date: '2026-03-16', invited: 120 },
        { id: 5, start_date: '2026-05-04', end_date: '2026-05-18', invited: 96 },
      ],
    },
    filled: { collectors: '4,5' },
  },
  SuccessionProfile: {
    label: 'Profile',
    options: {
      succession_profiles: [
        { id: '1', display_name: 'Port managers' },
        { id: '2', display_name: 'Crane crews' },
      ],
    },
    filled: { selectedProfile: '2' },
  },
};
