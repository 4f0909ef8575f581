/*
 * Holds the state of a picker with two lists and hands it to a main view and to a popup, which
 * both show the available items. The lists, the ticks and the two search texts live here. On each
 * render, the items that a button would move are derived as those that are both ticked and shown
 * by the search. Adding and removing both end in `store`, which replaces the lists, clears the
 * main search and informs the owner.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useMemo, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { buildMessage } from '../../core/text/stringUtils';
import { Modal } from '../modals/Modal';
import { PopupPortal } from '../popups/PopupPortal';
import { AvailableCurrentMultiSelect } from './AvailableCurrentMultiSelect';
import { AvailableMultiSelectPopup } from './AvailableMultiSelectPopup';
import { findItems, type ItemId, type Items, listTicked, moveItems } from './availableItems';
import './texts';

export interface AvailableCurrentMultiSelectComponentProps {
  /** The items that the user can add. Later changes of this prop and of `currentItems` are ignored. */
  availableItems?: Items;
  /**
   * Inactive items are kept here until the user removes them, whereas inactive ones in
   * `availableItems` are dropped at the start.
   */
  currentItems?: Items;
  /** Receives both lists, sorted by name, whenever items have been moved. */
  onChange?: (availableItems: Items, currentItems: Items) => void;
  /** Whether the user can only read the available and current items, and not move them. */
  isViewMode?: boolean;
  /** Elements with messages about the items, such as `InlineMessages.Error`. */
  messages?: ReactNode;
  availableColumnLabel?: string;
  currentColumnLabel?: string;
  /** The search field's placeholder. Phones show `currentSearchPlaceholder` instead. */
  availableCurrentSearchPlaceholder?: string;
  currentSearchPlaceholder?: string;
  /** Placeholder of the search field in the popup of available items. */
  availableSearchPlaceholder?: string;
  /**
   * `view` is the title in view mode and `edit` the one otherwise. Each falls back to a localized
   * text of its own.
   */
  availableItemsPopupTitle?: { view?: string; edit?: string };
  viewRemainingItemsButtonLabel?: string;
  classNames?: string;
}

const NONE: readonly never[] = [];

/** Lets the user define a set of items, by moving available items into it and current ones out. */
export function AvailableCurrentMultiSelectComponent({
  availableItems = NONE,
  currentItems = NONE,
  onChange,
  isViewMode = false,
  messages,
  availableColumnLabel = localize('core.availableItems'),
  currentColumnLabel = localize('core.currentItems'),
  availableCurrentSearchPlaceholder = localize('core.search'),
  currentSearchPlaceholder = localize('core.search'),
  availableSearchPlaceholder = localize('core.search'),
  availableItemsPopupTitle: title,
  viewRemainingItemsButtonLabel,
  classNames,
}: AvailableCurrentMultiSelectComponentProps) {
  // Filtered in an initializer, so this happens on the first render only. `onChange` is not told
  // about the items dropped here.
  const [available, setAvailable] = useState<Items>(() =>
    availableItems.filter(({ inactive }) => !inactive),
  );
  const [current, setCurrent] = useState(currentItems);
  // Can hold ids of rows that a search has hidden since they were ticked, so it must pass through
  // `listTicked` before anything is moved.
  const [availableIds, setAvailableIds] = useState<readonly ItemId[]>(NONE);
  const [currentIds, setCurrentIds] = useState<readonly ItemId[]>(NONE);
  const [text, setText] = useState('');
  /** The search text in the popup of available items, `undefined` while the popup is closed. */
  const [popupText, setPopupText] = useState<string>();

  // `??` matters here: an open popup with an empty search has the text '', which must win over
  // `text`. With 'pay' in the main field, a newly opened popup therefore still lists all available
  // items.
  const shownAvailable = useMemo(
    () => findItems(available, popupText ?? text),
    [available, popupText, text],
  );
  const shownCurrent = useMemo(() => findItems(current, text), [current, text]);
  const added = listTicked(shownAvailable, availableIds);
  const removed = listTicked(shownCurrent, currentIds);

  // Expects lists that are already sorted. Clearing the search brings the moved items into sight,
  // and clearing the available ticks also drops those on rows that the search had hidden.
  const store = (newAvailable: Items, newCurrent: Items) => {
    setAvailable(newAvailable);
    setCurrent(newCurrent);
    setText('');
    setAvailableIds(NONE);
    onChange?.(newAvailable, newCurrent);
  };
  // The added items stay ticked in their new list, next to earlier ticks there, so that pressing
  // Remove right away takes them back.
  const add = useEvent(() => {
    store(...moveItems(added, available, current));
    setCurrentIds([...currentIds, ...added.map(({ id }) => id)]);
  });
  const remove = useEvent(() => {
    // The lists are passed the other way round than in `add`, so the result also comes as current
    // first, available second.
    const [newCurrent, newAvailable] = moveItems(removed, current, available);
    // Inactive items leave both lists. Removing X (inactive) and Z from the current items, with B,
    // C and d available, leaves B, C, d and Z available.
    store(
      newAvailable.filter(({ inactive }) => !inactive),
      newCurrent,
    );
    setCurrentIds(NONE);
  });
  // Asks only if an inactive item is among those to be removed, and names just these. Until the
  // user agrees nothing changes, so after a refusal the ticks are still there.
  const askToRemove = useEvent(() => {
    const lost = removed.filter(({ inactive }) => inactive);
    if (!lost.length) return remove();
    return Modal.destruct({
      id: 'removeConfirmationModal',
      title: localize('core.removeConfirmationTitle'),
      content: buildMessage(localize('core.removeConfirmationContent'), {
        name: lost.map(({ name }) => name).join(', '),
      }),
      okLabel: localize('core.yes'),
      cancelLabel: localize('core.no'),
      onOk: remove,
    });
  });
  // An empty text, not `undefined`, is what opens the popup.
  const openPopup = useEvent(() => setPopupText(''));
  const closePopup = useEvent(() => setPopupText(undefined));

  const name = localize('core.itemsInTitle');
  const remaining = buildMessage(localize('core.viewRemainingItems'), { name });
  // A title from the owner wins. Otherwise 'Add available {name}' with the name 'items' becomes
  // 'Add available items'.
  const popupTitle = isViewMode
    ? (title?.view ?? remaining)
    : (title?.edit ?? buildMessage(localize('core.addAvailableItems'), { name }));
  // Passed to the main view and the popup alike, so a row ticked in one is ticked in the other.
  const shared = {
    isViewMode,
    messages,
    availableColumnLabel,
    availableItems: shownAvailable,
    selectedAvailableItemsIds: availableIds,
    isAddButtonDisable: added.length === 0,
    onAvailableItemsRowSelectionChange: setAvailableIds,
    onAddButtonClick: add,
  };
  return (
    <>
      <AvailableCurrentMultiSelect
        {...shared}
        currentColumnLabel={currentColumnLabel}
        currentSearchPlaceholder={currentSearchPlaceholder}
        availableCurrentSearchPlaceholder={availableCurrentSearchPlaceholder}
        classNames={classNames}
        currentItems={shownCurrent}
        selectedCurrentItemsIds={currentIds}
        isRemoveButtonDisable={removed.length === 0}
        searchValue={text}
        viewRemainingItemsButtonLabel={viewRemainingItemsButtonLabel ?? remaining}
        onSearchValueChange={setText}
        onCurrentItemsRowSelectionChange={setCurrentIds}
        onRemoveButtonClick={askToRemove}
        onShowAvailableItemsPopup={openPopup}
      />
      <PopupPortal
        id="AVAILABLE_ITMES_POPUP_ID"
        isOpened={popupText !== undefined}
        onClose={closePopup}
      >
        <AvailableMultiSelectPopup
          {...shared}
          popupTitle={popupTitle}
          availableSearchPlaceholder={availableSearchPlaceholder}
          searchValue={popupText ?? ''}
          onSearch={setPopupText}
          onClose={closePopup}
        />
      </PopupPortal>
    </>
  );
}
