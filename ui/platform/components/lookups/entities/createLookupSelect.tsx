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

/** The entry of a select that leads to all records. */
export const LOOKUP_BROWSE_OPTION = {
  id: -1,
  get label() {
    return localize('core.browse');
  },
};

interface SelectSettings<Row, Value, Scope, Kind extends string> {
  /** Whose records of late are offered, such as "TimeOff"; they come by `timeOffMruProvider`. */
  mru?: Kind;
  /** The order in which the table opens. */
  sorting?: LookupTableSettings['sorting'];
  /** What decides who is found where the owner says nothing. */
  defaults?: Partial<Scope>;
  /** Finds the whole record of an entry, for owners that need more than its id and name. */
  complete?: (id: number | string, scope: Scope) => Promise<Row | undefined>;
  /** What the owner gets, where that isn't what the lookup reports. */
  toValue?: (row: Row) => Value;
  describe?: DescribeLookup;
}

export type LookupSelectProps<Value, Scope> = Partial<Scope> &
  Omit<SelectUnifiedProps, 'value' | 'onChange' | 'options'> & {
    value?: Value | null;
    /** Gets nothing when nothing is chosen any more. */
    onChange?: (value?: Value, name?: string) => void;
    isDisabled?: boolean;
  };

type ProviderProps<Kind extends string> = {
  [Name in `${Uncapitalize<Kind>}MruProvider`]?: LookupMruProvider | null;
};

/** Makes a select that offers the current record, those of late, and a table with the others. */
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

    // Its owner may hold other entries by the time that the record is complete.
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
        // The select goes on showing the value that it has.
        return console.error(error);
      }
    };
    const browse = async () => {
      // The browser gives the focus back to the select once it has handled the choice. Only then can the
      // popup take it.
      await new Promise((resolve) => setTimeout(resolve));
      // On iOS the list would stay over the popup.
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

/** The same select bound to a form. */
export const bindLookupSelect = <Props extends { value?: unknown }>(
  Select: FunctionComponent<Props>,
) =>
  bindToForm<NonNullable<Props['value']>, Props>(
    `${Select.displayName}Control`,
    Select,
    checkSelect,
  );

/** Hosts keep ids as texts, too. */
const isSameId = (a: unknown, b: unknown) => toText(a) === toText(b) || Number(a) === Number(b);

const toNumber = (id: number | string) => (Number.isNaN(Number(id)) ? id : Number(id));
