/*
 * Draws the sort popup with one row for each level, and passes clicks on to the handlers it is
 * given. It owns only what concerns the screen: the refs for scrolling and focus, and whether the
 * hint is shown. Each row gets its own list from `listLevelOptions`, so a column used in one level
 * isn't offered in another.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { AddButton } from '../../../components/buttons/AddButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import type { PopupBodyMethods } from '../../../components/popups/PopupBody';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { Device } from '../../../core/shell/Device';
import { SortLevelContent } from './SortLevelContent';
import { listLevelOptions, type SortLevel, type SortOption } from './sortLevels';
import './SortPopup.css';
import './texts';

interface SortPopupViewProps {
  levels: readonly SortLevel[];
  /**
   * Holds the key of each level at the same index as in `levels`. Keys that don't depend on the
   * position let React keep the right rows when one in the middle is deleted.
   */
  levelKeys: readonly string[];
  options: readonly SortOption[];
  /**
   * The result of `useEditedPopup` from the container. The same object must reach the reasons, the
   * buttons and `onClose`, so that they all act on one popup.
   */
  popup: ReturnType<typeof useEditedPopup>;
  onAddSort: () => void;
  onDelete: (index: number) => void;
  /**
   * Gets the complete new level, which replaces the one at `index`.
   */
  onChange: (index: number, level: SortLevel) => void;
  onClearSort: () => void;
  onSave: () => void;
}

/**
 * `on` gathers the handlers, that is, every prop not named before it. A new prop that isn't a
 * handler should be named here, or it ends up in `on`.
 */
export function SortPopupView({ levels, levelKeys, options, popup, ...on }: SortPopupViewProps) {
  // Gives access to the scrolling of the popup's body, and is null until the body is mounted.
  const body = useRef<PopupBodyMethods>(null);
  const addButton = useRef<HTMLButtonElement>(null);
  const remove = (index: number) => {
    on.onDelete(index);
    // Focuses the button that adds a sort level, since the clicked one was removed with its level.
    addButton.current?.focus();
  };
  // The title counts rows, not chosen columns: two levels read "Sort by several columns" even
  // while one is empty. A single empty level can't be deleted, since that would change nothing in
  // the sort, but a single level with a column can.
  return (
    <PopupWrapper width="small" onClose={popup.askToClose}>
      <PopupWrapper.Header
        title={localize(levels.length > 1 ? 'reports.multiColumnSort' : 'reports.sort')}
      />
      <PopupWrapper.Body ref={body}>
        <EditedPopupReasons popup={popup} />
        {!Device.hybrid && <MultiSortHint />}
        <div className="report-sort-content">
          <div className="clear-sorting-wrapper">
            <StyledButton
              noPresetStyles
              buttonClasses="btn-ctrl m-right-offset"
              label={localize('reports.sortClearSorting')}
              onClick={on.onClearSort}
            />
          </div>
          {levels.map((level, index) => (
            <SortLevelContent
              key={levelKeys[index]}
              level={index}
              sorting={level}
              columns={listLevelOptions(level, levels, options)}
              isDeletable={levels.length > 1 || Boolean(level.name)}
              onChange={(changed) => on.onChange(index, changed)}
              onDelete={() => remove(index)}
            />
          ))}
          <div className="add-sorting-wrapper">
            <AddButton
              buttonRef={addButton}
              ignorePaddingsMode="LEFT"
              label={localize('reports.addSortingLevel')}
              onClick={() => {
                body.current?.scrollToBottom({ duration: 1000 });
                // The container appends the level after the last one. It has no column yet, so it
                // sorts by nothing until the user chooses one.
                on.onAddSort();
              }}
            />
          </div>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons popup={popup} onApply={on.onSave} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** Explains how to sort by several columns without this popup. */
function MultiSortHint() {
  // The dismissal lasts only as long as this component stays mounted; it is stored nowhere else.
  const [isShown, setIsShown] = useState(true);
  if (!isShown) return null;
  return (
    <InlineMessages isIncludeMargin>
      <InlineMessages.Info onDismiss={() => setIsShown(false)}>
        {localize(
          Device.ios ? 'reports.multiColumnSortInfoMac' : 'reports.multiColumnSortInfoWindows',
        )}
      </InlineMessages.Info>
    </InlineMessages>
  );
}
