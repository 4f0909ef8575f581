import { localize } from '@tovu/i18n';
import { type ComponentType, useCallback, useRef, useState } from 'react';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import { RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { CalendarRange } from './CalendarRange';
import { DateRange, SingleDate } from './DateRange';
import { readTypes } from './dateSelectorOptions';
import { PayPeriodProfile, type RangeEditorProps } from './PayPeriodProfile';
import { PayrollExpressionSelector } from './PayrollExpressionSelector';
import { SpecificPayrollSelector } from './SpecificPayrollSelector';
import './texts';
import './dates.css';

const loadPayrolls = getLookupListLoader('payrolls');

/** Selects any number of payrolls. */
const PayrollFilterSelector = createEntitiesEditor('PayrollFilterSelector', {
  parameter: 'Payrolls',
  getTexts: () => ({
    allEntities: localize('reports.notSelected'),
    nEntitiesSelected: (count) => localize('reports.nPayrollsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchPayrolls'),
    searchEntity: localize('reports.searchPayroll'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('reports.name'), isSortable: true }],
  }),
  loadRows: () => loadPayrolls(),
});

const EDITORS: ReadonlyMap<string, ComponentType<RangeEditorProps>> = new Map<
  string,
  ComponentType<RangeEditorProps>
>([
  [RANGE_TYPE.CALENDAR_RANGE, CalendarRange],
  [RANGE_TYPE.DATE_RANGE, DateRange],
  [RANGE_TYPE.PAY_PERIOD, PayPeriodProfile],
  [RANGE_TYPE.PAY_EXPRESSION, PayrollExpressionSelector],
  [RANGE_TYPE.DATE, SingleDate],
  [RANGE_TYPE.SPECIFIC_PAYROLL, SpecificPayrollSelector],
  [RANGE_TYPE.PAYROLL_FILTER, PayrollFilterSelector],
]);

const NO_ERRORS = { hasErrors: false, errors: [], errorsAsObjects: [], unvisited: undefined };

/** Selects a date or a range of dates, in one of several ways, such as a pay period. */
export function DateSelector(props: SelectorProps) {
  const { options, parameters } = props;
  const rangeType = readText(parameters.RangeType);
  const [chosenType, setChosenType] = useState('');

  // Collects the changes, since an editor may report several between two renders, each on its own.
  const known = useRef({ given: parameters, newest: parameters });
  if (known.current.given !== parameters) known.current = { given: parameters, newest: parameters };
  const merge = useEvent((changes: EditedParameters) => {
    known.current.newest = { ...known.current.newest, ...changes };
    props.onChange(known.current.newest);
  });
  const change = useCallback(
    (changes: EditedParameters) => {
      // Ignores late changes of an editor that is no longer mounted, which would bring back its errors.
      if (readText(known.current.newest.RangeType) !== rangeType) return;
      // The editor has now stored all parameters of the selected type, so the type is no longer new.
      if (changes.hasErrors === false) setChosenType('');
      merge(changes);
    },
    [rangeType, merge],
  );

  const Editor = EDITORS.get(rangeType);
  return (
    <div className="report-filter-date">
      <div className="fields">
        <SelectUnified
          name="type"
          label={localize('core.type')}
          options={readTypes(options)}
          valueFieldName="id"
          value={rangeType}
          onChange={(type) => {
            setChosenType(type);
            merge({ RangeType: type, ...NO_ERRORS });
          }}
        />
        {Editor && <Editor {...props} isNew={chosenType === rangeType} onChange={change} />}
      </div>
    </div>
  );
}
