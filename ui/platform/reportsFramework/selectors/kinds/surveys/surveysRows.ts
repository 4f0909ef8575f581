/*
 * Maps the survey and succession types to their editors, with pills for surveys and collectors
 * only. The survey pill reads the id and name that the editor stored with the survey's record.
 */
import { localize } from '@tovu/i18n';
import { readText } from '../../parameterValues';
import { listPill } from '../../pills/pillShapes';
import type { SelectorRows } from '../../SelectorRow';
import './texts';

export const surveysRows = {
  HRSurvey: {
    editor: 'HrSurveySelector',
    counter: ({ id }) => (readText(id) ? 1 : 0),
    pill: {
      // The id decides: a name left without an id isn't shown.
      getWords: ({ parameters: { id, display_name } }) => ({
        label: localize('survey.editorStrings.ed.survey'),
        value: readText(id) && readText(display_name),
      }),
      // Clears id and name together, and offers no reset if no survey is selected.
      getReset: ({ parameters }) =>
        readText(parameters.id) ? { id: '', display_name: '' } : undefined,
    },
  },
  HRSurveyCollector: {
    editor: 'hrSurveyCollectorSelector',
    pill: listPill({
      parameter: 'collectors',
      allText: () => localize('reports.allHRCollectors'),
      chosenText: (count) => localize('reports.nHRCollectorsSelected', [count]),
    }),
  },
  SuccessionProfile: { editor: 'SuccessionProfileSelector' },
  SuccessionPlanning: { editor: 'SuccessionPlanningChartSelector' },
} satisfies SelectorRows;
