/*
 * Lets the user pick pages in two ways: by typing in a combo box that suggests matches from the
 * tree, or in a popup that shows the whole tree. The caller owns the selected ids. A choice among
 * the suggestions is reported at once, whereas the popup works on its own set of ids and hands it
 * over on saving, when it is reduced to the ids of items.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { ComboValue } from '../comboBoxes/comboBoxUtils';
import {
  type MultiSelectLookupComboBoxProps,
  PlainMultiSelectLookupComboBox,
} from '../comboBoxes/lookup/MultiSelectLookupComboBox';
import { INPUT_WIDTH_SETTINGS } from '../LibraryConstants';
import { useBrowsing } from '../lookups/useBrowsing';
import { useSuggestions } from '../lookups/useSuggestions';
import { PopupPortal } from '../popups/PopupPortal';
import { CheckBox } from '../selection/CheckBox';
import { SelectUnified } from '../selection/SelectUnified';
import { PageTree } from './PageTree';
import {
  addWholeBranches,
  findOptions,
  hasChosen,
  matchItem,
  type PageId,
  type PageNode,
  toggleNode,
} from './pageNodes';
import { TreePopup } from './TreePopup';
import '../lookups/texts';

/**
 * These props are set by the field itself. `value` and `onChange` return below with the types of
 * page ids.
 */
type Taken = 'value' | 'onChange' | 'options' | 'onInputChange' | 'onOpenLookup' | 'chosenOption';

interface TreeMultiSelectLookupProps extends Omit<MultiSelectLookupComboBoxProps, Taken> {
  tree: readonly PageNode[];
  value?: readonly PageId[] | null;
  onChange?: (ids: readonly PageId[] | null | undefined) => void;
}

/** A field in which the user selects several pages from a tree. */
export function TreeMultiSelectLookup({
  tree,
  value,
  onChange,
  ...props
}: TreeMultiSelectLookupProps) {
  // Finds all matches before cutting the list, so that the total can exceed the number of options
  // shown: with 2000 matches and a count of 50, it returns 50 options and a total of 2000.
  const { listOptions, totalOptions, onListSearch } = useSuggestions((text, count) => {
    const found = findOptions(tree, matchItem(text));
    return { options: found.slice(0, count), total: found.length };
  });
  const { open, popup } = useBrowsing('tree-lookup');
  // Set if exactly one page is selected; its option is then looked up in the tree for the combo
  // box. An id of 0 or an empty text still counts, since the check below is against undefined.
  const [only] = value?.length === 1 ? value : [];

  const save = (ids: ReadonlySet<PageId>) => {
    // The set may also hold ids of sections and branches, which serve the check boxes in the
    // popup. They are filtered out by `isItem`, and so are ids that match nothing in the tree.
    const chosen = findOptions(tree, ({ id, isItem }) => Boolean(isItem) && ids.has(id));
    onChange?.(chosen.length ? chosen.map((option) => option.value) : undefined);
  };
  return (
    <>
      <PlainMultiSelectLookupComboBox
        {...props}
        totalOptions={totalOptions}
        value={value as readonly ComboValue[] | undefined}
        options={listOptions}
        chosenOption={
          only === undefined ? undefined : findOptions(tree, ({ id }) => id === only, 1)[0]
        }
        onInputChange={(text) => onListSearch(text, SUGGESTIONS)}
        onOpenLookup={open}
        onChange={(choice) => onChange?.(choice.value as PageId[] | null)}
      />
      <PopupPortal {...popup}>
        <TreeMultiSelectLookupPopup tree={tree} checkedTreeItems={value ?? []} onSave={save} />
      </PopupPortal>
    </>
  );
}
/**
 * Can stand below the component that uses it, because it is read when the user types, after the
 * module has been loaded.
 */
const SUGGESTIONS = PlainMultiSelectLookupComboBox.MAX_LOOKUP_OPTIONS;

interface TreeMultiSelectLookupPopupProps {
  tree: readonly PageNode[];
  /** The ids of the pages that are selected when the popup opens. */
  checkedTreeItems: readonly PageId[];
  onSave: (ids: ReadonlySet<PageId>) => void;
  close?: () => void;
  trackingId?: string;
}

/** A popup in which the user selects pages, or whole sections with all their pages. */
export function TreeMultiSelectLookupPopup({
  tree,
  checkedTreeItems,
  onSave,
  ...props
}: TreeMultiSelectLookupPopupProps) {
  // Computed once, when the popup is mounted. Later changes of `checkedTreeItems` don't reach an
  // open popup, and closing without saving discards the set.
  const [ids, setIds] = useState(() => addWholeBranches(tree, new Set(checkedTreeItems)));
  // 'showSelected' leaves out whole sections without a selected page; a section that remains still
  // lists its unselected pages. Clearing a section's last page in this view makes the section
  // disappear at once.
  const [view, setView] = useState('showAll');
  // Works on the latest set rather than the one from the last rendering, so toggles in quick
  // succession don't overwrite each other. Both the row and its check box call it.
  const toggle = (node: PageNode) => setIds((now) => toggleNode(node, now));
  return (
    <TreePopup
      {...props}
      header={
        <SelectUnified
          widthSettings={INPUT_WIDTH_SETTINGS.BYCONTENT_MEDIUM_LIMIT_BYCONTAINER}
          ariaLabel={localize('core.showAll')}
          value={view}
          options={[
            { value: 'showAll', label: localize('core.showAll') },
            { value: 'showSelected', label: localize('core.showSelected') },
          ]}
          onChange={setView}
        />
      }
      sections={view === 'showAll' ? tree : tree.filter((section) => hasChosen(section, ids))}
      onSave={() => onSave(ids)}
      renderSection={(section) => (
        <PageTree
          section={section}
          sectionLabel={localize('core.selectAll')}
          isMultiSelect
          isChosen={({ id }) => ids.has(id)}
          isOpenAtFirst={(node) => hasChosen(node, ids)}
          onChoose={toggle}
          renderChoice={(node, label, isChosen) => (
            <CheckBox label={label} checked={isChosen} onChange={() => toggle(node)} />
          )}
        />
      )}
    />
  );
}
