import { readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

export const surveysRows = {
  HRSurvey: { editor: 'HrSurveySelector', counter: ({ id }) => (readText(id) ? 1 : 0) },
  HRSurveyCollector: { editor: 'hrSurveyCollectorSelector' },
  SuccessionProfile: { editor: 'SuccessionProfileSelector' },
  SuccessionPlanning: { editor: 'SuccessionPlanningChartSelector' },
} satisfies SelectorRows;
