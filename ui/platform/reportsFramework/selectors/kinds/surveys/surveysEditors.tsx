/*
 * Provides the editors for surveys, survey collectors and succession profiles. The collector and
 * profile editors are built by shared factories from a parameter name and a few settings, while
 * the survey editor wraps a lookup. Each editor reports its change through props or the factory,
 * and the map at the end makes them available by name.
 */
import { localize } from '@tovu/i18n';
import { HRSurveySingleSelectLookup } from '../../../../components/lookupsReportBased/catalog/ReportBasedLookups';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { SuccessionPlanningChartSelector } from './SuccessionPlanningChartSelector';
import './texts';

/**
 * Kept outside the component, so the lookup gets the same filter object on each render.
 */
const ENDED_SURVEYS = { is_active: 1, has_ended_collectors: 1 };

/** Stores the whole record of the selected survey as parameters. */
const HrSurveySelector = ({ label, parameters, onChange }: SelectorProps) => (
  <HRSurveySingleSelectLookup
    name="hrSurvey"
    ariaLabel={label}
    filter={ENDED_SURVEYS}
    value={readText(parameters.id) ? parameters : null}
    onChange={(survey) => onChange({ ...survey })}
  />
);

const hrSurveyCollectorSelector = createEntitiesEditor('hrSurveyCollectorSelector', {
  parameter: 'collectors',
  // Texts and table settings come from functions, so `localize` runs when they are asked for, not
  // while the module loads.
  getTexts: () => ({
    allEntities: localize('reports.allHRCollectors'),
    nEntitiesSelected: (count) => localize('reports.nHRCollectorsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchHRCollector'),
    searchEntity: localize('reports.searchHRCollector'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['id'],
    columns: [
      { name: 'start_date', label: localize('core.startDate'), isSortable: true },
      { name: 'end_date', label: localize('core.endDate'), isSortable: true },
      { name: 'invited', label: localize('hr.invited'), isSortable: true },
    ],
  }),
  // The rows are read from `collectors` in the argument, without a request. The function is async
  // only in form and its promise settles at once.
  loadRows: async ({ collectors }) => readRecords(collectors),
});

/** The editor in the filters panel. Charts have another editor for succession profiles. */
const SuccessionProfileSelector = createOptionsEditor('SuccessionProfileSelector', {
  parameter: 'selectedProfile',
  list: 'succession_profiles',
  valueField: 'id',
  labelField: 'display_name',
});

/**
 * The keys have to equal the `editor` names in `surveysRows`, including the lower-case first
 * letter of `hrSurveyCollectorSelector`.
 */
export const surveysEditors: Editors = {
  HrSurveySelector,
  hrSurveyCollectorSelector,
  SuccessionProfileSelector,
  SuccessionPlanningChartSelector,
};
