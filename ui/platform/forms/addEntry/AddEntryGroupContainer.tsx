import { localize } from '@tovu/i18n';
import { useMemo, useRef, useState } from 'react';
import { IconButton } from '../../components/buttons/IconButton';
import { List } from '../../components/layout/List';
import { Modal } from '../../components/modals/Modal';
import { explainFailure } from '../../core/http/explainFailure';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useRowChanges } from '../../core/react/hooks/useRowChanges';
import { AddEntry, type EntryActions } from './AddEntry';
import type { AddEntryItem } from './addEntryTypes';
import { changeCell, changeType, clearLookup, fillAccount, isAmountTaken } from './changeEntry';
import {
  type AddEntryCheckProps,
  type AddEntryFieldModel,
  readShownErrors,
  validateAddEntryItems,
} from './checkAddEntry';
import { createEntry } from './createEntry';
import { ReceivingBankInfoService } from './ReceivingBankInfoService';
import './AddEntry.css';
import './texts';

interface AddEntryGroupProps extends AddEntryCheckProps {
  fieldModel: AddEntryFieldModel;
  onChange: (items: readonly AddEntryItem[]) => void;
  /** Whether no payment can be added, changed or removed. */
  isDisabled?: boolean;
}

const NO_ITEMS: readonly AddEntryItem[] = [];

/** Edits a list of payments, each with the bank account that it goes to. */
export function AddEntryGroupContainer({
  fieldModel,
  name,
  countryId,
  isDebitCreditBalanced,
  onChange,
  isDisabled = false,
}: AddEntryGroupProps) {
  const items = fieldModel.value ?? NO_ITEMS;
  const rows = useRowChanges(items, onChange);
  const actions = useEntryActions(rows);
  // The page's address ends with "aft" if the payments are Canadian.
  const [isCanadianView] = useState(() => location.hash.endsWith('aft'));
  const shown = readShownErrors(fieldModel, isDebitCreditBalanced);
  const errorsKey = JSON.stringify(shown);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal errors stay the same object, so that no entry is rendered again.
  const errors = useMemo(() => shown, [errorsKey]);

  const add = useEvent(() => {
    const newest = rows.getNewest();
    rows.splice(newest.length, 0, createEntry(newest, countryId));
  });
  const addButton = (
    <IconButton iconName="icon-plus" isDisabled={isDisabled} onClick={add}>
      {localize('core.add')}
    </IconButton>
  );
  if (!items.length) return addButton;
  return (
    <>
      <List listClass="c-add-entry-group">
        {items.map((item, position) => {
          const rowKey = rows.rowKeys[position] ?? '';
          return (
            <AddEntry
              key={rowKey}
              item={item}
              rowKey={rowKey}
              position={position}
              name={name}
              actions={actions}
              errors={errors}
              isDisabled={isDisabled}
              isCanadianView={isCanadianView}
            />
          );
        })}
      </List>
      {addButton}
    </>
  );
}
AddEntryGroupContainer.displayName = 'AddEntryGroupContainer';
AddEntryGroupContainer.validate = validateAddEntryItems;

/** Actions find a payment by its key, since its index may change while a bank account loads. */
function useEntryActions(rows: ReturnType<typeof useRowChanges<AddEntryItem>>): EntryActions {
  /** The latest request for each payment's bank account, by the payment's key. Earlier ones are ignored. */
  const questions = useRef(new Map<string, object>());
  const update = useEvent((key: string, change: (item: AddEntryItem) => AddEntryItem) => {
    const position = rows.rowKeys.indexOf(key);
    if (position >= 0) rows.update(position, change);
    return position >= 0;
  });
  const remove = useEvent((key: string) => {
    questions.current.delete(key);
    rows.splice(rows.rowKeys.indexOf(key), 1);
  });
  return useMemo(
    () => ({
      remove,
      changeCell: (key, cell, value) => {
        update(key, (item) => changeCell(item, cell, { value }));
      },
      changeAmount: (key, text) => {
        if (isAmountTaken(text)) update(key, (item) => changeCell(item, 'amount', { value: text }));
      },
      changeType: (key, type) => {
        questions.current.delete(key);
        update(key, (item) => changeType(item, type));
      },
      clearLookup: (key, cell) => {
        questions.current.delete(key);
        update(key, (item) => clearLookup(item, cell));
      },
      async chooseInLookup(key, cell, id, nameNow) {
        const question = {};
        questions.current.set(key, question);
        const isNewest = () => questions.current.get(key) === question;
        try {
          const account = await ReceivingBankInfoService.loadBankAccountData(id, cell);
          if (!isNewest()) return 'overtaken';
          update(key, (item) => fillAccount(item, cell, id, account, nameNow));
          return 'taken';
        } catch (error) {
          if (!isNewest()) return 'overtaken';
          // Reports a response without a bank account. The user already knows about a failed request.
          if (error instanceof Error) Modal.error({ content: explainFailure(error).join(' ') });
          return 'refused';
        }
      },
    }),
    [update, remove],
  );
}
