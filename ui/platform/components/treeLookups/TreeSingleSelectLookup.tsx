/*
 * Lets the user choose one page by typing or by browsing a tree in a popup. Both ways end in
 * `onChange` with the id of a page. The field keeps no choice of its own: it looks up the label
 * for `value` in `pages` at each rendering, so the owner has to pass the new id back. The popup
 * does keep a draft, which reaches the owner on saving.
 */
import { type ReactNode, useState } from 'react';
import type { ComboValue } from '../comboBoxes/comboBoxUtils';
import {
  PlainSingleSelectLookupComboBox,
  type SingleSelectLookupComboBoxProps,
} from '../comboBoxes/lookup/SingleSelectLookupComboBox';
import { useBrowsing } from '../lookups/useBrowsing';
import { useSuggestions } from '../lookups/useSuggestions';
import { PopupPortal } from '../popups/PopupPortal';
import { RadioButton } from '../selection/RadioButton';
import { PageTree } from './PageTree';
import { findOptions, matchItem, type PageId, type PageNode } from './pageNodes';
import { TreePopup } from './TreePopup';

/**
 * These props are set by the field itself, so callers can't pass them. `value` and `onChange` are
 * declared again below, with page ids as their type.
 */
type Taken = 'value' | 'onChange' | 'options' | 'onInputChange' | 'onOpenLookup' | 'chosenOption';

interface TreeSingleSelectLookupProps extends Omit<SingleSelectLookupComboBoxProps, Taken> {
  pages: readonly PageNode[];
  popupTitle?: ReactNode;
  value?: PageId | null;
  /** Called with an empty text when the user clears the field. */
  onChange?: (id: PageId | undefined) => void;
}

/** A field in which the user selects one of the client's pages, such as the timesheet, from a tree. */
export function TreeSingleSelectLookup({
  pages,
  popupTitle,
  value,
  onChange,
  ...props
}: TreeSingleSelectLookupProps) {
  // `total` counts every match, while `options` stops at `count`. With pages named "Report 1" to
  // "Report 2000", the text "report 1" has a total of 1,111, however few are listed.
  const { listOptions, totalOptions, onListSearch } = useSuggestions((text, count) => {
    const found = findOptions(pages, matchItem(text));
    return { options: found.slice(0, count), total: found.length };
  });
  const { open, popup } = useBrowsing('tree-lookup');
  // The search ends at the first match. An id that isn't in `pages` leaves `chosen` undefined.
  const [chosen] = value ? findOptions(pages, ({ id }) => id === value, 1) : [];
  return (
    <>
      <PlainSingleSelectLookupComboBox
        {...props}
        totalOptions={totalOptions}
        value={value as ComboValue}
        options={listOptions}
        chosenOption={chosen}
        onInputChange={(text) =>
          onListSearch(text, PlainSingleSelectLookupComboBox.MAX_LOOKUP_OPTIONS)
        }
        onOpenLookup={open}
        onChange={(id) => onChange?.(id as PageId)}
      />
      <PopupPortal {...popup}>
        <TreeSingleSelectLookupPopup
          pages={pages}
          popupTitle={popupTitle}
          checkedPage={value ?? undefined}
          onSave={(id) => onChange?.(id)}
        />
      </PopupPortal>
    </>
  );
}

interface TreeSingleSelectLookupPopupProps {
  pages: readonly PageNode[];
  /** The id of the page that is selected when the popup opens. */
  checkedPage?: PageId;
  popupTitle?: ReactNode;
  /**
   * Gets `undefined` when it is called before any page is chosen.
   */
  onSave: (id: PageId | undefined) => void;
  close?: () => void;
}

/** A popup in which the user selects one of the client's pages. Sections and groups can't be selected. */
export function TreeSingleSelectLookupPopup({
  pages,
  checkedPage,
  popupTitle,
  onSave,
  close,
}: TreeSingleSelectLookupPopupProps) {
  // `checkedPage` is read at the first rendering alone, so a later change of it doesn't replace
  // the user's draft.
  const [chosen, setChosen] = useState(checkedPage);
  return (
    <TreePopup
      title={popupTitle}
      sections={pages}
      close={close}
      onSave={() => onSave(chosen)}
      renderSection={(section) => (
        <PageTree
          section={section}
          isChosen={({ id, isItem, children }) =>
            isItem && !children?.length ? id === chosen : undefined
          }
          onChoose={({ id }) => setChosen(id)}
          renderChoice={({ id }, label, isChosen) => (
            <RadioButton label={label} checked={isChosen} onChange={() => setChosen(id)} />
          )}
        />
      )}
    />
  );
}
