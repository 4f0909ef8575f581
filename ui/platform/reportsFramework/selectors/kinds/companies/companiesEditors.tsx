/*
 * Provides the editors for parameters that select companies, employers or rate tables. Each one
 * reads the stored text from `parameters`, matches it to records, and reports the new selection in
 * the same stored form through `onChange`. The records come from the report's options, from a
 * lookup service or, for companies, from a report that a popup shows. Apart from whether the
 * company popup is open, the components written out here keep no state of their own.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { ReportLookupOption } from '../../../../components/lookupsReportBased/common/reportContract';
import { SingleSelectReportLookupPopup } from '../../../../components/lookupsReportBased/singleSelect/SingleSelectReportLookupPopup';
import { POPUP_WIDTH } from '../../../../components/popups/PopupWrapper';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { createRecordLookup } from '../../entities/createRecordLookup';
import { readRecords, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { findRateTable, type RateTable } from './companiesRows';
import { type EINItem, listTicked } from './eins';
import './texts';
import '../../texts';

/**
 * Marks the dropdown entry that opens the popup. Company values contain a colon, so they can't
 * equal it.
 */
const BROWSE = '1';
const KEYS = { rowKeyType: 'string' } as const;

/** Selects one company, which the user finds in a report that lists them. */
function CompaniesXRFSelector({ label, options, parameters, onChange }: SelectorProps) {
  // Drives both the popup and the dropdown, which shows the browse entry while the popup is open.
  const [isBrowsing, setIsBrowsing] = useState(false);
  const [environment, company] = [readText(parameters.EnvId), readText(parameters.CompId)];
  // The id of a company is only complete with its environment, so a missing part means that none
  // is selected.
  const value = environment && company ? `${environment}:${company}` : '';
  const current = { name: readText(parameters.CompName) || value, value };
  const all = { name: localize('core.allCompanies'), value: '' };
  // The current company is added to these entries below, since the dropdown could not show it
  // otherwise.
  const entries = [all, { name: localize('core.browse'), value: BROWSE }];

  // Serves the dropdown and the popup. "eu1:4200" is split into `EnvId` "eu1" and `CompId` "4200".
  // The entry for all companies has an empty value, which leaves `EnvId` empty and `CompId`
  // undefined.
  const choose = (entry?: Pick<ReportLookupOption, 'name' | 'value'>) => {
    if (!entry) return onChange({ EnvId: '', CompId: '', CompName: '' });
    const [EnvId, CompId] = String(entry.value).split(':');
    return onChange({ EnvId, CompId, CompName: entry.name });
  };
  return (
    <>
      <SelectUnified
        ariaLabel={label}
        labelFieldName="name"
        options={value ? [...entries, current] : entries}
        value={isBrowsing ? BROWSE : value}
        onChange={(choice) => {
          // Besides browsing and the current company, the only entry is the one for all companies,
          // so any other choice clears the selection. Choosing the current company again reports
          // nothing.
          if (choice === BROWSE) setIsBrowsing(true);
          else if (choice !== value) choose(all);
        }}
      />
      <SingleSelectReportLookupPopup
        isOpened={isBrowsing}
        onClose={() => setIsBrowsing(false)}
        title={localize('core.browseAndSelectCompanies')}
        popupWidth={POPUP_WIDTH.XXWIDE}
        reportURI={readText(options.report)}
        reportRowSelectionSettings={KEYS}
        value={value ? current : undefined}
        onChange={choose}
      />
    </>
  );
}

/**
 * Offers an empty entry for no employer. `EINSelector` wraps this editor to turn that entry into
 * an absent parameter.
 */
const EINSelect = createOptionsEditor('EINSelect', {
  parameter: 'EIN',
  list: 'items',
  valueField: 'id',
  labelField: 'label',
  allowEmpty: true,
});

/** Selects an employer. An empty `EIN` is removed, since it would count as a selected one. */
const EINSelector = ({ onChange, ...props }: SelectorProps) => (
  <EINSelect {...props} onChange={({ EIN }) => onChange(EIN ? { EIN } : {})} />
);

/**
 * Stores its selection in the parameter that the `CompanyEINMultiSelect` row reads for its pill.
 * Unlike the other employer editors, it loads its rows from a lookup instead of taking them from
 * `options`.
 */
const MultiEINSelector = createEntitiesEditor('MultiEINSelector', {
  parameter: 'CompanyEINMultiSelect',
  getTexts: () => ({
    allEntities: localize('reports.companyEINs'),
    nEntitiesSelected: (count) => localize('reports.nEINsSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchEINs'),
    searchEntity: localize('reports.searchEIN'),
  }),
  // `rowKey` and the column name must match the fields that `loadRows` returns.
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['name'],
    columns: [{ name: 'name', label: localize('reports.allEINs'), isSortable: true }],
  }),
  async loadRows() {
    const items = await getLookupListLoader<{ id: number; ein_name?: string }[]>('eins')();
    // Renames `ein_name` to `name`, the field that the table's column shows.
    return items.map(({ id, ein_name }) => ({ id, name: ein_name }));
  },
});

/**
 * Shows one checkbox per employer and stores the ticked ids as a comma-separated list in `Prm`.
 */
function EINCheckboxesSelector({ options, parameters, onChange }: SelectorProps) {
  const items = readRecords<EINItem>(options.items);
  // Holds the records themselves, not their ids, so `has` compares by identity.
  const ticked = new Set(listTicked({ options, parameters }));
  const tick = (changed: EINItem, isOn: boolean) => {
    // Filters the full list instead of appending to the old one, which keeps the order of the
    // boxes. With 2 and 3 ticked, ticking 1 gives "1,2,3". A stored id that has no box is dropped
    // at the next change.
    const chosen = items.filter((item) => (item === changed ? isOn : ticked.has(item)));
    // `Prm` must come after the spread, or the old list would win.
    onChange({ ...parameters, Prm: chosen.map(({ id }) => readText(id)).join(',') });
  };
  return (
    <div className="c-selector-editor__boxes">
      {items.map((item) => (
        <CheckBox
          key={readText(item.id)}
          label={item.label}
          checked={ticked.has(item)}
          onChange={(isOn) => tick(item, isOn)}
        />
      ))}
    </div>
  );
}

/**
 * Searches rate tables by their records. The stored id is translated to a record and back by
 * `CompanyRateTablesSelector`.
 */
const RateTableLookup = createRecordLookup<RateTable>('RateTableLookup', {
  labelField: 'name',
  // The texts are looked up when the table is requested, not when the module loads.
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['name', 'description'],
    columns: [
      { name: 'name', label: localize('core.name'), isSortable: true },
      { name: 'description', label: localize('core.description') },
    ],
  }),
  describe: () => ({
    placeholder: localize('core.search'),
    popupTitle: localize('reports.browseAndSearchRateTables'),
  }),
});

/**
 * Connects the lookup, which works with whole records, to a parameter that holds only an id. The
 * stored "8" finds the table with the id 8, and choosing table 9 reports "9". Clearing the field
 * reports no parameter at all. The records are already in `options`, so loading them needs no
 * request.
 */
const CompanyRateTablesSelector = ({ label, options, parameters, onChange }: SelectorProps) => (
  <RateTableLookup
    name="rateTables"
    ariaLabel={label}
    loadRecords={async () => readRecords<RateTable>(options.items)}
    value={findRateTable(options.items, parameters.rate_table_id)}
    onChange={(table) => onChange(table ? { rate_table_id: readText(table.id) } : {})}
  />
);

/**
 * The `editor` names in `companiesRows` refer to these keys, so both must be renamed together.
 */
export const companiesEditors: Editors = {
  CompaniesXRFSelector,
  EINSelector,
  MultiEINSelector,
  EINCheckboxesSelector,
  CompanyRateTablesSelector,
};
