/*
 * Shows a lookup whose value is a whole profile record instead of an id. Suggestions and the
 * popup's table both go through `find`, which requests the configured path and returns rows with a
 * total. The id for the inner lookup is read from the record, and the selected record is handed
 * back to the caller as a whole.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import type { ComboValue } from '../../../components/comboBoxes/comboBoxUtils';
import type { FieldElement } from '../../../components/formControls/baseInput/BaseInputProps';
import type {
  LookupTableSearchRequest,
  LookupTableSettings,
} from '../../../components/lookups/lookupTable';
import {
  SingleSelectLookup,
  type SingleSelectLookupProps,
} from '../../../components/lookups/SingleSelectLookup';
import { useSuggestions } from '../../../components/lookups/useSuggestions';
import { readField, type TableSortItem } from '../../../components/table/TableColumn';
import { encodeQuery } from '../../../services/encodeQuery';
import { readListAddress } from '../../../services/lookups/encodePath';
import { readList } from '../../../services/lookups/searchList';
import { buildListQuery } from './buildListQuery';

/** Defines which profiles, such as holiday profiles, a lookup field lists, and how they are shown. */
export interface ProfileLookupConfig {
  properties?: { label?: ReactNode; popupTitle?: ReactNode };
  tableSettings: LookupTableSettings;
  lookupParams: {
    path: string;
    param?: object;
    /**
     * Gets the rows of one response, so sorting here only reorders that page. Suggestions pass no
     * `sorting`. The total still comes from the service, even if rows are dropped here.
     */
    transform?: (
      rows: readonly object[],
      text: string,
      sorting?: readonly TableSortItem[],
    ) => readonly object[];
  };
}

/**
 * The props that the component sets itself, which callers therefore can't pass. `value` and
 * `onChange` are declared anew below, since they deal in records here.
 */
type OfConfig =
  | 'value'
  | 'onChange'
  | 'useNewFormat'
  | 'tableSettings'
  | 'popupTitle'
  | 'onTableSearch'
  | 'onListSearch'
  | 'listOptions';

interface SingleSelectProfileLookupProps extends Omit<SingleSelectLookupProps, OfConfig> {
  config: ProfileLookupConfig;
  /** The record of the selected profile, which is a named set of rules, such as for holidays. */
  value?: object | null;
  /** Takes `null` when the user has cleared the selection. */
  onChange?: (profile: object | null, name?: string) => void;
  ref?: Ref<{ focus(): void }>;
}

/** Lets the user select a profile, such as a holiday profile, from a list that `config` describes. */
export function SingleSelectProfileLookup({
  config: { properties = {}, tableSettings, lookupParams },
  value,
  onChange,
  listValueFieldName = 'id',
  listLabelFieldName = 'display_name',
  label,
  ref,
  ...props
}: SingleSelectProfileLookupProps) {
  const input = useRef<FieldElement>(null);
  // Callers only get `focus`, not the input element. The element is read when `focus` is called,
  // so a call without a mounted input does nothing.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));

  const find = async (request: Partial<LookupTableSearchRequest>) => {
    const { path, param, transform } = lookupParams;
    const answer = await ProfileLookupDataService.getLookupData(path, request, param);
    // The list may be null or missing, but `transform` can rely on an array. The total may stay
    // undefined.
    const items = answer.items ?? [];
    return {
      rows: transform ? transform(items, '', request.sorting) : items,
      total: answer._total_count,
    };
  };
  const suggestions = useSuggestions(
    async (q) => {
      // Only the text is sent. Page, size and sort are undefined here, and `buildListQuery` drops
      // them, so the service decides how many suggestions it returns.
      const { rows, total } = await find({ q });
      return { options: rows, total };
    },
    [lookupParams.path, lookupParams.param],
  );
  return (
    <SingleSelectLookup
      {...props}
      {...suggestions}
      listValueFieldName={listValueFieldName}
      listLabelFieldName={listLabelFieldName}
      tableSettings={tableSettings}
      inputRef={input}
      label={properties.label ?? label}
      popupTitle={properties.popupTitle}
      value={value ? (readField(value, listValueFieldName) as ComboValue) : ''}
      chosenOption={value ?? undefined}
      onTableSearch={async (request) => {
        const { rows, total } = await find(request);
        // The table gets back the page and size that it asked for, together with the total. For
        // page 2 with 20 rows and 45 matches, that is the same page and size plus `totalRows: 45`.
        return { data: rows, pagination: { ...request.pagination, totalRows: total } };
      }}
      useNewFormat
      onChange={({ option }, name) => onChange?.(option ?? null, name)}
    />
  );
}

interface ProfileAnswer {
  items?: object[] | null;
  _total_count?: number;
}

const ProfileLookupDataService = {
  /** Requests a list of profiles, such as holiday profiles. Its path is below the REST API's base path. */
  async getLookupData(
    address: string,
    request: Partial<LookupTableSearchRequest>,
    parameters: object = {},
  ) {
    const { path, query } = readListAddress(address);
    // The method is async, so this reaches the caller as a rejected promise, before any request is
    // sent.
    if (!path) throw new Error(`"${address}" is no list of the service.`);
    // Parameters win over the address's own query: `type=a` in the address and `{ type: 'b' }`
    // send `type=b`. `buildListQuery` then lets this filter replace the page, size, text and sort
    // of the request, so a `size` in it fixes the page size.
    const filter = { ...query, ...parameters };
    return readList<ProfileAnswer>(`/${path}`, encodeQuery(buildListQuery(request, filter)));
  },
};
