/*
 * Builds the editors for pay-related report parameters, mostly by configuring shared factories
 * with the parameter to write and the list to offer. Rates share `findRate` with the pill, so both
 * resolve an empty choice alike. Texts that need `localize` are wrapped in functions and so are
 * looked up when called, not when the module loads.
 */
import { localize } from '@tovu/i18n';
import { TextInput } from '../../../../components/formControls/inputs/TextInput';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readNumber, readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { PayCategoriesSelector } from './PayCategoriesSelector';
import { findRate, type Rate } from './payRows';
import './texts';

/**
 * `readNumber` gives a falsy result for both an empty value and "0", so these go through
 * `findRate`, while "1" is returned as it is. With rates 0 and 1, an empty value becomes "0"; if
 * no rate has the index 0, the first rate's index is used.
 */
const RatesSelector = createOptionsEditor('RatesSelector', {
  parameter: 'RateIndex',
  list: 'rates',
  valueField: 'index',
  labelField: 'display_name',
  // An empty value stands for the pay rate with the index 0, or else the first. A deleted rate stays.
  readChoice: (value, rates) =>
    readNumber(value)
      ? readText(value)
      : readText(findRate(rates as unknown as readonly Rate[], value)?.index),
});

const CompensationCycle = createOptionsEditor('CompensationCycle', {
  parameter: 'Cycle',
  list: 'cycles',
  valueField: 'id',
  labelField: 'display_name',
});

interface EventType {
  id: string | number;
  label: string;
  deleted?: boolean;
}

const EventTypeSelector = createEntitiesEditor('EventTypeSelector', {
  parameter: 'eventType',
  getTexts: () => ({
    allEntities: localize('reports.allEventTypes'),
    nEntitiesSelected: (count) => localize('reports.nEventTypesSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchEventTypes'),
    searchEntity: localize('reports.searchEventTypes'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['label'],
    columns: [{ name: 'label', label: localize('reports.eventFilter'), isSortable: true }],
  }),
  // Deleted types stay in the list, so that a selection containing them can still be named. The
  // sample's type 3 is shown as "Paper check (deleted)".
  loadRows: async ({ event_types }) =>
    readRecords<EventType>(event_types).map(({ id, label, deleted }) => ({
      id,
      label: deleted ? `${label} (${localize('core.DELETED')})` : label,
    })),
});

const PlanSourceOrganizationId = ({ parameters, onChange }: SelectorProps) => (
  <TextInput
    label={localize('core.planSourceOrgId')}
    displayLabel={false}
    maxlength={50}
    value={readText(parameters.planSourceOrgId)}
    onChange={(planSourceOrgId) => onChange({ planSourceOrgId })}
  />
);

/**
 * The choice may be left empty, and `findCarrier` accordingly gives an empty text for an empty id.
 */
const Carrier = createOptionsEditor('Carrier', {
  parameter: 'Carrier',
  list: 'items',
  valueField: 'id',
  labelField: 'label',
  allowEmpty: true,
});

/**
 * The keys must equal the `editor` names in `payRows`.
 */
export const payEditors: Editors = {
  PayCategoriesSelector,
  RatesSelector,
  CompensationCycle,
  EventTypeSelector,
  PlanSourceOrganizationId,
  Carrier,
};
