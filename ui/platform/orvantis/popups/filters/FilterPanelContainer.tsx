import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { MultiSelectLookupContainer } from '../../../components/lookups/MultiSelectLookupContainer';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { FilterPanelRequest } from '../../controls/PivotFilters';
import { CONDITIONS_BY_DATA_TYPE, METRIC_CONDITIONS } from '../../rules/filterConditions';
import { ConditionInputContainer } from './ConditionInputContainer';
import {
  changeLabels,
  changeMetrics,
  changeValues,
  clearFilters,
  isMetricField,
  listChangedFilters,
  listFieldsOfKind,
  type MembersField,
  type MetricField,
  type PanelField,
  readPanelFields,
} from './filterPanelState';
import {
  FILTER_KINDS,
  type FilterKind,
  findMetricOption,
  getFilterKindOptions,
} from './pivotFilterUtils';
import './FilterPanel.css';
import './texts';

/** The filters for all fields of a table or chart. The panel shows one kind of filter at a time. */
export function FilterPanelContainer({
  close,
  ref,
  ...request
}: FilterPanelRequest & EditedPopupProps) {
  const { isReadOnly, filtersSettings, filterService } = request;
  const [fields, setFields] = useState(() => readPanelFields(request));
  const kinds = Object.values(FILTER_KINDS).filter((one) => listFieldsOfKind(fields, one).length);
  const [kind = FILTER_KINDS.LABELS, setKind] = useState<FilterKind | undefined>(kinds[0]);
  const popup = useEditedPopup(
    { close, ref },
    fields.some(({ isChanged }) => isChanged),
  );
  const change = (changed: PanelField) =>
    setFields((old) =>
      old.map((field) => (field.uniqueName === changed.uniqueName ? changed : field)),
    );
  const save = () =>
    popup.apply(() => {
      const changed = listChangedFilters(fields, filtersSettings);
      return changed.length ? filterService.setFilters(changed) : undefined;
    });

  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={localize('core.filters')} onClose={popup.askToClose} />
      <SidePanel.Body>
        <EditedPopupReasons popup={popup} />
        <ContextBaseInputFullWidth>
          <div className="c-filter-panel" inert={popup.isApplying}>
            <SelectUnified
              label={localize('insights_explorer.filter.filterBy')}
              options={getFilterKindOptions(kinds)}
              value={kind}
              disabled={kinds.length < 2}
              onChange={(next) => setKind(next as FilterKind)}
            />
            <div className="c-filter-panel__clear">
              <StyledButton
                label={localize('core.clearFilters')}
                disabled={isReadOnly}
                onClick={() => setFields(clearFilters(fields, kind))}
              />
            </div>
            {listFieldsOfKind(fields, kind).map((field) =>
              isMetricField(field) ? (
                <MetricFilter
                  key={field.uniqueName}
                  field={field}
                  isReadOnly={isReadOnly}
                  change={change}
                />
              ) : kind === FILTER_KINDS.VALUES && field.values ? (
                <ConditionInputContainer
                  key={field.uniqueName}
                  label={field.caption}
                  settings={field.values}
                  conditions={CONDITIONS_BY_DATA_TYPE[field.dataType ?? ''] ?? []}
                  dataType={field.dataType}
                  isFixedFraction={false}
                  isReadOnly={isReadOnly}
                  onInputChange={(values) => change(changeValues(field, values))}
                />
              ) : (
                <LabelFilter
                  key={field.uniqueName}
                  field={field}
                  isReadOnly={isReadOnly}
                  change={change}
                />
              ),
            )}
          </div>
        </ContextBaseInputFullWidth>
      </SidePanel.Body>
      <SidePanel.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          isApplyDisabled={isReadOnly}
          onApply={save}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

interface FieldFilterProps<Field> {
  field: Field;
  isReadOnly?: boolean;
  change: (field: PanelField) => void;
}

const MEMBERS_ON_PAGE = 200;

const LabelFilter = ({ field, isReadOnly, change }: FieldFilterProps<MembersField>) => (
  <MultiSelectLookupContainer
    name={field.uniqueName}
    label={field.caption}
    listOptions={field.options}
    value={field.selected}
    isReadOnly={isReadOnly}
    itemsPlaceholder={`${field.caption} ({0})`}
    popupTitle={localize('reports.pivotPopups.filter.browseAndSelect', {
      metricLabel: field.caption,
    })}
    searchColumns={['label']}
    tableSettings={{
      columns: [{ name: 'label', label: localize('core.label'), isSortable: true }],
      rowKey: 'value',
      highlightColumns: ['label'],
    }}
    rowsOnPage={MEMBERS_ON_PAGE}
    onChange={(values) => change(changeLabels(field, (values ?? []).map(String)))}
  />
);

function MetricFilter({ field, isReadOnly, change }: FieldFilterProps<MetricField>) {
  const { metrics, metricOptions, caption } = field;
  const metric = findMetricOption(metricOptions, metrics.measure);
  return (
    <div className="c-filter-panel__metric">
      <SelectUnified
        label={caption}
        options={metricOptions}
        value={metric?.value}
        isReadOnly={isReadOnly}
        onChange={(value) => {
          const chosen = metricOptions.find((option) => option.value === value);
          change(changeMetrics(field, { ...metrics, measure: chosen?.measure }));
        }}
      />
      <ConditionInputContainer
        settings={metrics}
        conditions={METRIC_CONDITIONS}
        dataType={metric?.dataType}
        formatSettings={metric?.formatSettings}
        isFixedFraction={false}
        isReadOnly={isReadOnly}
        onInputChange={(next) =>
          change(changeMetrics(field, { ...next, measure: metrics.measure }))
        }
      />
    </div>
  );
}
