/*
 * Shows the controls of one payment and reports edits through `actions`, under the payment's row
 * key. The values live in the parent's list, and the new item comes back as a prop. Only the payee
 * in the lookup is local state: a selected payee appears at once, and the outcome of
 * `chooseInLookup` then decides whether it stays or gives way to the previous one. The payment's
 * type decides which lookup is shown, if any.
 */
import { localize } from '@tovu/i18n';
import { memo, useRef, useState } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { TextInput } from '../../components/formControls/inputs/TextInput';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { SelectUnified } from '../../components/selection/SelectUnified';
import {
  type AddEntryItem,
  type CellKey,
  ENTRY_MAX_LENGTH,
  ENTRY_TYPE,
  LOOKUP_OF_TYPE,
  type LookupKey,
} from './addEntryTypes';
import { formatAmount } from './changeEntry';
import { isCellWrong, type ShownErrors } from './checkAddEntry';
import { type Chosen, EntryLookup } from './EntryLookup';
import './texts';
import '../../components/lookups/texts';

/**
 * All payments of a group share one such object. It must stay the same between renders, or `memo`
 * on `AddEntry` has no effect.
 */
export interface EntryActions {
  remove(key: string): void;
  changeCell(key: string, cell: CellKey, value: string): void;
  changeAmount(key: string, text: string): void;
  changeType(key: string, type: string): void;
  clearLookup(key: string, cell: LookupKey): void;
  chooseInLookup(
    key: string,
    cell: LookupKey,
    id: string | number,
    nameNow: string,
  ): Promise<LookupOutcome>;
}

/** How selecting a payee ended: `refused` if no bank account loads, `overtaken` by a later change. */
export type LookupOutcome = 'taken' | 'refused' | 'overtaken';

interface AddEntryProps {
  item: AddEntryItem;
  rowKey: string;
  /**
   * Counts from zero and changes when an earlier payment is removed, so it serves only for field
   * names and the delete button's label. Actions take `rowKey`.
   */
  position: number;
  /** The name of the form field that contains the payments. */
  name: string;
  actions: EntryActions;
  errors?: ShownErrors;
  isDisabled: boolean;
  isCanadianView: boolean;
}

/** Renders one payment. Typing in a payment doesn't render the other payments again. */
export const AddEntry = memo(function AddEntry({
  item,
  rowKey,
  position,
  name,
  actions,
  errors,
  isDisabled,
  isCanadianView,
}: AddEntryProps) {
  // An empty type counts as manual, both in the select and in the choice of the lookup.
  const type = item.type.value || ENTRY_TYPE.MANUAL;
  const lookup = LOOKUP_OF_TYPE[type];
  // The item is read only on the first render. Later changes of the payee have to go through `pay`
  // or `setChosen`.
  const [chosen, setChosen] = useState<Chosen | null>(() => readStored(item, lookup));
  /** The previous payee, who is shown again if the newly selected payee is refused. */
  const paid = useRef(chosen);
  // Sets both the shown payee and the one to fall back to, so that a later refusal can't bring
  // back a payee that was cleared.
  const pay = (payee: Chosen | null) => {
    paid.current = payee;
    setChosen(payee);
  };

  // The position is part of the field name: the payment at position 25 of the field `many` gets
  // `25_many_bank_account_receiving_name`.
  const getProps = (cell: CellKey, label: string, suffix: string) => ({
    name: `${position}_${name}_${suffix}`,
    label: localize(label),
    value: item[cell].value,
    required: item[cell].isRequired,
    error: isCellWrong(item, cell, errors),
    disabled: isDisabled,
    isReadOnly: item[cell].isReadOnly,
    options: item[cell].options,
    onChange: (value: string) => actions.changeCell(rowKey, cell, value),
  });
  // Text inputs get the same props without `options`, plus a length limit that single inputs
  // override below.
  const getTextProps = (cell: CellKey, label: string, suffix: string) => {
    const { options, ...props } = getProps(cell, label, suffix);
    return { ...props, maxlength: ENTRY_MAX_LENGTH.INPUT };
  };
  const handleLookup = async (value: Chosen | null) => {
    if (!lookup) return;
    if (!value) {
      pay(null);
      return actions.clearLookup(rowKey, lookup);
    }
    // Shows the payee before its bank account has loaded. `paid` keeps the previous one until the
    // outcome is known.
    setChosen(value);
    const outcome = await actions.chooseInLookup(
      rowKey,
      lookup,
      value.id,
      item.receivingName.value,
    );
    // After `overtaken` neither line applies, since the later change has already set what is
    // shown. If A is paid and the user selects B and then C, B's outcome is ignored, and a refusal
    // of C brings back A.
    if (outcome === 'taken') paid.current = value;
    if (outcome === 'refused') setChosen(paid.current);
  };

  return (
    <div className="c-add-entry">
      <LayoutColumns isForm>
        <SelectUnified {...getProps('dc', 'core.dc', 'credit/debit')} />
        <TextInput
          {...getTextProps('amount', 'core.amount', 'amount')}
          maxlength={undefined}
          onChange={(text) => actions.changeAmount(rowKey, text)}
          onBlur={() => {
            // Formats the amount when the user leaves the field, and reports it only if the text
            // differs, so that merely passing through changes nothing.
            const amount = formatAmount(item.amount.value);
            if (amount !== item.amount.value) actions.changeAmount(rowKey, amount);
          }}
        />
        <SelectUnified
          {...getProps('type', 'core.type', 'type')}
          value={type}
          onChange={(value) => {
            // Selecting the current type again must not clear the payee.
            if (value === type) return;
            pay(null);
            actions.changeType(rowKey, value);
          }}
        />
        {lookup && (
          <EntryLookup
            kind={lookup}
            value={chosen}
            isRequired={item[lookup].isRequired}
            isError={isCellWrong(item, lookup, errors)}
            countryId={item.type.countryId}
            isDisabled={isDisabled}
            onChange={handleLookup}
          />
        )}
      </LayoutColumns>
      <h4 className="c-add-entry__title">{localize('core.bankAccount')}</h4>
      <LayoutColumns isForm>
        <TextInput
          {...getTextProps('aba', isCanadianView ? 'core.eft' : 'core.aba', 'bank_account_ABA')}
        />
        <TextInput {...getTextProps('account', 'core.accountNum', 'bank_account_account')} />
        <SelectUnified {...getProps('entryType', 'core.type', 'bank_account_type')} />
        <TextInput
          {...getTextProps('receivingName', 'core.receivingName', 'bank_account_receiving_name')}
        />
      </LayoutColumns>
      <div className="c-add-entry__end">
        {!isCanadianView && (
          <TextInput
            {...getTextProps('addenda', 'core.addenda', 'bank_account_addenda')}
            required={false}
            maxlength={ENTRY_MAX_LENGTH.TEXTAREA}
          />
        )}
        <IconButton
          iconName="icon-delete"
          ariaLabel={localize('core.deleteEntry', [position + 1])}
          isDisabled={isDisabled}
          onClick={() => actions.remove(rowKey)}
        />
      </div>
    </div>
  );
});

/** A payment stores only the payee's id, so the name on the bank account is shown instead. */
function readStored(item: AddEntryItem, lookup?: LookupKey) {
  // Gives null for a type without a lookup and for an empty id, so the lookup starts empty.
  const id = lookup && item[lookup].value;
  return id ? { id, name: item.receivingName.value } : null;
}
