/*
 * Lets the user pick one company through a short dropdown and a popup that browses a report. The
 * dropdown offers all companies, browsing and, if there is one, the current company. Its choice
 * either opens the popup or clears the selection, and the popup's choice is split into the three
 * stored parameters.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { ReportLookupOption } from '../../../../components/lookupsReportBased/common/reportContract';
import { SingleSelectReportLookupPopup } from '../../../../components/lookupsReportBased/singleSelect/SingleSelectReportLookupPopup';
import { POPUP_WIDTH } from '../../../../components/popups/PopupWrapper';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import '../../texts';
import './texts';

/**
 * Can't be mistaken for a company, whose value contains a colon.
 */
const BROWSE = '1';
const KEYS = { rowKeyType: 'string' } as const;

/** One company, found in a report that lists them. */
export function CompaniesXRFSelector({ label, options, parameters, onChange }: SelectorProps) {
  const [isBrowsing, setIsBrowsing] = useState(false);
  const [environment, company] = [readText(parameters.EnvId), readText(parameters.CompId)];
  // Both parts are needed: "eu1" and "4200" give "eu1:4200", but one alone counts as no company.
  const value = environment && company ? `${environment}:${company}` : '';
  // Without a stored name, the combined value serves as the name.
  const current = { name: readText(parameters.CompName) || value, value };
  const all = { name: localize('core.allCompanies'), value: '' };
  const entries = [all, { name: localize('core.browse'), value: BROWSE }];

  const choose = (entry?: Pick<ReportLookupOption, 'name' | 'value'>) => {
    // Without an entry, all three parameters are emptied together, so no old name remains beside
    // empty ids.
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
          // Only opens the popup. The stored company stays until another one is chosen, so closing
          // the popup loses nothing.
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
