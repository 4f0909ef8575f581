import { localize } from '@tovu/i18n';
import { type FunctionComponent, useMemo, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { Device } from '../../../core/shell/Device';
import { bindToForm } from '../../formControls/control/bindToForm';
import { checkSelect } from '../../formControls/control/checks';
import { isIOSDevice } from '../../formControls/inputs/IosClickBlocker';
import { PopupPortal } from '../../popups/PopupPortal';
import { SelectUnified, type SelectUnifiedProps } from '../../selection/SelectUnified';
import { toText } from '../../selection/selectEntries';
import { readField } from '../../table/TableColumn';
import { type LookupMruProvider, type MruEntry, useMruList } from '../LookupMruProvider';
import type { LookupTableSettings } from '../lookupTable';
import { SelectionPopup } from '../selectionPopup/SelectionPopup';
import { useBrowsing } from '../useBrowsing';
import type { DescribeLookup, LookupKind } from './LookupKind';
import '../texts';

/** The option that opens the table of all records. */
export const LOOKUP_BROWSE_OPTION = {
  id: -1,
  get label() {
    return localize('core.browse');
  },
};

interface SelectSettings<Row, Value, Scope, Kind extends string> {
  /** The kind of recently used records that are offered, such as "TimeOff" from `timeOffMruProvider`. */
  mru?: Kind;
  /** The initial sorting of the table with all records. */
  sorting?: LookupTableSettings['sorting'];
  /** Defaults of the props that affect which records are found. */
  defaults?: Partial<Scope>;
  /** Loads the whole record of an option, for pages that need more than its id and name. */
  complete?: (id: number | string, scope: Scope) => Promise<Row | undefined>;
  /** Converts a row to the value for `onChange`, if it differs from the value of the lookup. */
  toValue?: (row: Row) => Value;
  describe?: DescribeLookup;
}

export type LookupSelectProps<Value, Scope> = Partial<Scope> &
  Omit<SelectUnifiedProps, 'value' | 'onChange' | 'options'> & {
    value?: Value | null;
    /** Called with `undefined` when the selection is cleared. */
    onChange?: (value?: Value, name?: string) => void;
    isDisabled?: boolean;
  };

type ProviderProps<Kind extends string> = {
  [Name in `${Uncapitalize<Kind>}MruProvider`]?: LookupMruProvider | null;
};

/** Creates a select that offers the current record, recently used ones, and a table of all records. */
export function createLookupSelect<
  Row extends object,
  Value extends object,
  Scope extends object,
  Kind extends string = never,
>(
  name: string,
  kind: LookupKind<Row, Value, Scope>,
  settings: SelectSettings<Row, Value, Scope, Kind> = {},
) {
  const { mru, sorting, defaults, complete } = settings;
  const { valueField, labelField } = kind;
  const providerName = mru && `${mru.charAt(0).toLowerCase()}${mru.slice(1)}MruProvider`;
  const toEntry = (row: Partial<Row>): MruEntry => ({
    object_id: readField(row, valueField) as MruEntry['object_id'],
    label: toText(readField(row, labelField)),
  });
  const toRow = ({ object_id, label }: MruEntry) =>
    ({ [valueField]: object_id, [labelField]: label }) as Row;

  const Select: FunctionComponent<LookupSelectProps<Value, Scope> & ProviderProps<Kind>> = (
    props,
  ) => {
    const { value, onChange, inputRef, ...others } = props as LookupSelectProps<Value, object>;
    const scope = { ...defaults, ...props } as unknown as Scope;
    const provider = (providerName && readField(props, providerName)) as
      | LookupMruProvider
      | undefined;
    const recent = useMruList(provider, mru);
    const [select, setSelect] = useSharedRef(inputRef);
    const { open, popup } = useBrowsing('lookup-select-popup');
    const [newest] = useState(newestOnly);

    const entries = useMemo(() => {
      const current = value ? toEntry(kind.toRow(value)) : undefined;
      const hasCurrent = current && toText(current.object_id) !== '' && current.label;
      return [
        ...(hasCurrent ? [current] : []),
        ...recent
          .filter(({ object_id }) => !hasCurrent || !isSameId(object_id, current.object_id))
          .map((entry) => ({ ...entry, object_id: toNumber(entry.object_id) })),
      ];
    }, [value, recent]);

    // Always calls the latest `onChange`, since it may have changed while the record was loading.
    const report = useEvent((next?: Value) => onChange?.(next, props.name));
    const choose = (row: Row, isNew: boolean) => {
      const entry = toEntry(row);
      const isListed = recent.some(({ object_id }) => isSameId(object_id, entry.object_id));
      if (isNew && !isListed) provider?.addMruValue(entry);
      report((settings.toValue ?? ((whole) => kind.toValue(whole, scope)))(row));
    };
    const chooseEntry = async (entry: MruEntry) => {
      if (!complete) return choose(toRow(entry), false);
      try {
        const found = await newest(complete(entry.object_id, scope));
        if (!found) return undefined;
        return found.answer ? choose(found.answer, true) : report();
      } catch (error) {
        // If loading fails, the select keeps showing its current value.
        return console.error(error);
      }
    };
    const browse = async () => {
      // Waits until the browser has given the focus back to the select, so that the popup can take it.
      await new Promise((resolve) => setTimeout(resolve));
      // Leaves the select on iOS, where its list of options would stay above the popup.
      if (isIOSDevice()) select.current?.blur();
      else if (!Device.ios) select.current?.focus();
      open('');
    };
    const change = (id: string) => {
      newest.cancel();
      if (id === String(LOOKUP_BROWSE_OPTION.id)) return browse();
      if (isIOSDevice()) select.current?.blur();
      const entry = id ? entries.find(({ object_id }) => isSameId(object_id, id)) : undefined;
      return entry ? chooseEntry(entry) : report();
    };
    const { popupTitle, placeholder } = settings.describe?.({}) ?? {};
    return (
      <>
        <SelectUnified
          {...others}
          placeHolder={placeholder ?? others.placeHolder}
          disabled={others.disabled || others.isDisabled}
          inputRef={setSelect}
          valueFieldName="object_id"
          labelFieldName="label"
          options={[
            { object_id: LOOKUP_BROWSE_OPTION.id, label: LOOKUP_BROWSE_OPTION.label },
            ...entries,
          ]}
          value={value ? toEntry(kind.toRow(value)).object_id : ''}
          addEmptyOptGroup={isIOSDevice()}
          onChange={change}
        />
        <PopupPortal {...popup}>
          <SelectionPopup
            isSingleRowRadioSelectable
            title={popupTitle}
            tableSettings={{ ...kind.describeTable([], scope), sorting }}
            onSearch={(request) => kind.findPage(request, scope)}
            onSelect={(_keys, [row]) => row && choose(row as Row, true)}
          />
        </PopupPortal>
      </>
    );
  };
  Select.displayName = name;
  return Select;
}

export const bindLookupSelect = <Props extends { value?: unknown }>(
  Select: FunctionComponent<Props>,
) =>
  bindToForm<NonNullable<Props['value']>, Props>(
    `${Select.displayName}Control`,
    Select,
    checkSelect,
  );

/** Compares ids, which can be numbers or texts. */
const isSameId = (a: unknown, b: unknown) => toText(a) === toText(b) || Number(a) === Number(b);

const toNumber = (id: number | string) => (Number.isNaN(Number(id)) ? id : Number(id));
