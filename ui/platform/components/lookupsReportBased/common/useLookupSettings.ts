import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import type { CountText } from '../../../core/text/countText';
import { useSuggestions } from '../../lookups/useSuggestions';
import type { PopupWidth } from '../../popups/PopupWrapper';
import {
  addSelectedValuesToListOptions,
  type RecordFields,
  toNormalizedOptionValue,
} from './lookupOptions';
import type { LookupFilter, ReportLookupDataProvider } from './ReportLookupDataProvider';
import type { ReportLookupOption, ReportRowSelectionSettings } from './reportContract';

/** Settings of a lookup for one kind of record. The lookup's popup lists these records in a report. */
export interface ReportLookupSettings extends RecordFields {
  dataProvider: ReportLookupDataProvider;
  popupTitle?: string;
  popupWidth?: PopupWidth;
  placeholder?: string;
  /** The text for the number of selected records. */
  itemsPlaceholder?: CountText;
  browseLabel?: string;
  reportRowSelectionSettings?: ReportRowSelectionSettings;
}

/** Props of a lookup that override its settings, and can limit the records with a filter. */
export interface LookupOwnerProps
  extends Pick<
    ReportLookupSettings,
    'popupTitle' | 'popupWidth' | 'placeholder' | 'itemsPlaceholder' | 'browseLabel'
  > {
  dataProvider?: ReportLookupDataProvider;
  filter?: LookupFilter;
  name?: string;
}

/** Combines a lookup's settings with its props, and searches for suggestions. */
export function useLookupSettings(
  settings: ReportLookupSettings,
  props: LookupOwnerProps,
  chosen: readonly ReportLookupOption[],
) {
  const { dataProvider = settings.dataProvider } = props;
  const filter = useSameWhileEqual(props.filter);
  const { listOptions, totalOptions, onListSearch } = useSuggestions<ReportLookupOption>(
    async (inputValue) => {
      const found = await dataProvider.loadAutoSuggestions({ inputValue, filter });
      const options = (found?.data ?? []).flatMap(
        (record) => toNormalizedOptionValue(record, settings) ?? [],
      );
      return { options, total: found?.totalCount };
    },
    filter,
  );
  return {
    listOptions: useMemo(
      () => addSelectedValuesToListOptions(listOptions, chosen),
      [listOptions, chosen],
    ),
    listOptionsTotalAmount: totalOptions,
    onListOptionsSearch: onListSearch,
    lookupReportURI: dataProvider.getReportURI(),
    lookupReportSubId: dataProvider.getReportSubId(),
    lookupReportParams: useMemo(
      () => dataProvider.getReportParams({ filter }),
      [dataProvider, filter],
    ),
    popupTitle: props.popupTitle ?? settings.popupTitle,
    popupWidth: props.popupWidth ?? settings.popupWidth,
    placeholder: props.placeholder ?? settings.placeholder,
  };
}
