/*
 * Shows the available columns and the report's columns side by side in the editor frame, under one
 * search field that filters both. The lists and their applied filters come from the `editor`
 * object, while `ColumnLists` holds the typed text, the last announcement and the two counts of
 * found columns. Adding or removing goes to `editor` first, and then `tell` empties the search
 * field and announces the outcome. The counts arrive from the lists through callbacks and are read
 * out in a live region of their own.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { POPUP_WIDTH } from '../../../components/popups/PopupWrapper';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { reportToggles } from '../../model/reportToggles';
import { AvailableColumns } from './AvailableColumns';
import { ColumnEditorFrame } from './ColumnEditorFrame';
import type { Items } from './columnEditorItems';
import { SelectedColumns } from './SelectedColumns';
import type { ColumnEditor } from './useColumnEditor';
import './texts';

const TRACKING_IDS = {
  cancel: '123e0ab2-5099-4172-8332-a46b8a3a5b4a',
  apply: 'a8bf7e7d-4b4f-45a7-b110-68251a2e2799',
};

/** The columns editor on desktops: columns that can be added, beside the columns of the report. */
export const ColumnSettingsEditor = (editor: ColumnEditor) => (
  <ColumnEditorFrame
    editor={editor}
    width={reportToggles.hasFrozenFormats() ? POPUP_WIDTH.XWIDE : POPUP_WIDTH.WIDE}
    trackingIds={TRACKING_IDS}
    firstAction={
      editor.showCustomSettings && (
        <div className="c-desktop-custom-button-left">
          <StyledButton
            label={localize('reports.manageCustomColumns')}
            trackingId="15432474-d7cf-4ce9-8340-5bf90e34a236"
            onClick={() => editor.onOpenCustomColumns()}
          />
        </div>
      )
    }
  >
    <ColumnLists {...editor} />
  </ColumnEditorFrame>
);

/**
 * Takes `state` and `onChangeFilter` out of the editor, so `editor` in this function means the
 * remaining members.
 */
function ColumnLists({ state, onChangeFilter, ...editor }: ColumnEditor) {
  // The text as typed. The applied filter is in `state` and follows through `onSearch`. Adding and
  // removing clear the applied filter there, so this copy has to be cleared along with it.
  const [searchValue, setSearchValue] = useState('');
  const [news, setNews] = useState({ count: 0, text: '' });
  // A missing count means that the list hasn't reported yet, and nothing is announced for it. A
  // count of 0 is a result and is announced.
  const [found, setFound] = useState<{ available?: number; current?: number }>({});
  const search = useRef<HTMLDivElement>(null);
  // The empty dependency list matters: if this ran after each render, ticking a row would throw
  // the focus back into the search field.
  useEffect(() => search.current?.querySelector('input')?.focus(), []);

  const tell = (key: string) => {
    setSearchValue('');
    // Counts from the latest value, so that two messages in quick succession still get different
    // keys.
    setNews(({ count }) => ({ count: count + 1, text: localize(key) }));
  };
  const add = useEvent((added: Items) => {
    editor.onAdd(added);
    tell('reports.currentColumnsAddedMessage');
  });
  const remove = useEvent(async (removed: Items) => {
    // A falsy result means that the columns were not removed. The search text then stays, and no
    // removal is announced.
    if (await editor.onRemove(removed)) tell('reports.currentColumnsRemovedMessage');
  });
  // Merges into the latest value, because the two lists report separately. If 12 available columns
  // are reported and then 5 current ones, the result holds both numbers instead of just the 5.
  const countAvailable = useEvent((available: number) =>
    setFound((all) => ({ ...all, available })),
  );
  const countCurrent = useEvent((current: number) => setFound((all) => ({ ...all, current })));
  // Has to stay below the hooks, since React needs the same hooks in each render, with or without
  // a state.
  if (!state) return null;
  // `selectedList` is spread first, so that the `onRemove` given here, which also announces the
  // removal, takes precedence over one in it. The region with the counts is atomic: when one count
  // changes, both are read out.
  return (
    <>
      <div className="filter-area" ref={search}>
        <RealTimeSearchInput
          value={searchValue}
          placeholder={localize('reports.searchAvailableAndCurrentColumns')}
          modifiers="m-no-max-width"
          onChange={setSearchValue}
          onSearch={onChangeFilter}
        />
      </div>
      <div className="columns-container">
        <AvailableColumns
          items={state.available}
          filter={state.availableFilter}
          isCompactView={editor.isCompactView}
          onSelect={editor.onSelectAvailable}
          onAdd={add}
          onDisplayedItemsChange={countAvailable}
        />
        <SelectedColumns
          {...editor.selectedList}
          onRemove={remove}
          onDisplayedItemsChange={countCurrent}
        />
      </div>
      <div className="c-live-region u-visually-hidden" aria-live="polite">
        {/* With a new key, screen readers announce a text again that hasn't changed. */}
        <p key={news.count}>{news.text}</p>
      </div>
      <div className="c-live-region u-visually-hidden" aria-live="polite" aria-atomic="true">
        {found.available !== undefined &&
          localize('reports.availableColumnsNFound', [found.available])}{' '}
        {found.current !== undefined && localize('reports.currentColumnsNFound', [found.current])}
      </div>
    </>
  );
}
