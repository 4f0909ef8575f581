import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { TextAreaUnified } from '../../../ui/platform/components/formControls/inputs/TextAreaUnified';
import { GlobalPanel } from '../../../ui/platform/components/globalPanel/GlobalPanel';
import { CheckBox } from '../../../ui/platform/components/selection/CheckBox';
import { isMobile } from '../../../ui/platform/core/dom/domUtils';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { DirtyStateService } from '../../../ui/platform/core/unsavedChanges/DirtyStateService';
import {
  type Checklist,
  type ChecklistItem,
  loadChecklist,
  saveNote,
  tickItem,
  useNewest,
} from '../data/checklists';
import { focusPage } from '../layout/keepFocus';
import { Loaded } from '../parts/Loaded';
import { SitePageLink } from '../parts/SitePageLink';
import type { Save } from '../parts/useStored';
import { SelfSavingNote } from './SelfSavingNote';
import './ChecklistPanel.css';
import '../../../ui/platform/app/shell/texts';
import '../../../ui/platform/components/modals/texts';
import '../pages/todo/texts';
import './texts';

/** Opens a checklist beside the page. It stays open while its steps lead the user to other pages. */
export function openChecklist({ id, title }: Pick<Checklist, 'id' | 'title'>) {
  const panelId = `checklist-${id}`;
  // Expands the checklist as the user left it, if it is collapsed behind another panel.
  if (GlobalPanel.hidablePanelId.value === panelId) GlobalPanel.uncollapse();
  else GlobalPanel.open(<ChecklistPanel id={id} title={title} />, panelId, true);
}

const ChecklistPanel = ({ id, title }: Pick<Checklist, 'id' | 'title'>) => (
  <GlobalPanel title={title} isCollapsible onClose={closeChecklist}>
    <Loaded load={() => loadChecklist(id)}>
      {(checklist, save) => (
        <>
          <Steps checklist={checklist} save={save} />
          <Note checklist={checklist} />
        </>
      )}
    </Loaded>
  </GlobalPanel>
);

function closeChecklist() {
  GlobalPanel.close(undefined, true);
  // Closing the checklist returns the focus to the button that opened it. If that button no longer exists,
  // the focus is still in the closed panel, and moves to the page.
  if (document.activeElement?.closest('[inert]')) focusPage();
}

interface StepsProps {
  checklist: Checklist;
  save: Save<Checklist>;
}

function Steps({ checklist, save }: StepsProps) {
  const { id, items } = useNewest(checklist);
  const done = items.filter((item) => item.done).length;
  useEffect(() => {
    // Stores the progress for the button at the window's edge, which expands a collapsed checklist.
    sessionStorage.setItem('CHECKLIST_ITEM_STATUS', `${done}__${items.length}`);
    window.dispatchEvent(new Event('custom-storage-event'));
  }, [done, items.length]);
  return (
    <>
      <p className="u-second" aria-live="polite">
        {localize('site.todo.checklists.done', { done, all: items.length })}
      </p>
      <ul className="site-steps" aria-label={localize('site.checklist.steps')}>
        {items.map((item) => (
          <Step
            key={item.id}
            item={item}
            onTick={(isDone) => save(tickItem(id, item.id, isDone)).catch(() => {})}
          />
        ))}
      </ul>
    </>
  );
}

interface StepProps {
  item: ChecklistItem;
  onTick: (isDone: boolean) => Promise<unknown>;
}

function Step({ item: { title, detail, url, done }, onTick }: StepProps) {
  const [wanted, setWanted] = useState<boolean>();
  const tick = async (isDone: boolean) => {
    setWanted(isDone);
    await onTick(isDone);
    setWanted(undefined);
  };
  const page = url && NavigationModel.getLatestNavItem(url)?.label;
  return (
    <li>
      <CheckBox label={title} checked={wanted ?? done} onChange={tick} />
      <p className="site-steps__detail">
        {detail}
        {page && (
          <SitePageLink to={url} onOpen={makeWay}>
            {localize('site.checklist.openPage', { page })}
          </SitePageLink>
        )}
      </p>
    </li>
  );
}

/** Collapses the panel with the checklist on phones, where it would cover the page that a step opens. */
function makeWay() {
  if (!isMobile()) return;
  focusPage();
  GlobalPanel.collapse();
}

/** Notes by checklist id. They are stored here until all changes are saved. */
const notes = new Map<number, SelfSavingNote>();

/** Whether any note has unsaved changes, even if its panel is closed. */
const hasUnsavedNote = () => [...notes.values()].some(({ isSaved }) => !isSaved);

function keepNote({ id, note: stored }: Checklist) {
  DirtyStateService.keptEntries.add(hasUnsavedNote);
  const known = notes.get(id);
  if (known && !known.isSaved) return known;
  const note = new SelfSavingNote(stored, {
    send: (text, old) => saveNote(id, text, old),
    load: async () => (await loadChecklist(id)).note,
  });
  notes.set(id, note);
  return note;
}

function Note({ checklist }: { checklist: Checklist }) {
  const [note] = useState(() => keepNote(checklist));
  const [text, setText] = useState(note.text);
  const state = useObservableValue(note.state);
  useEffect(() => {
    // Saves the note when the page closes, since it can't wait for the next pause in typing.
    const saveNow = () => {
      if (!note.isSaved && note.state.value !== 'outdated') note.save();
    };
    window.addEventListener('beforeunload', saveNow);
    return () => window.removeEventListener('beforeunload', saveNow);
  }, [note]);
  const frame = useRef<HTMLDivElement>(null);
  const save = () => {
    // Moves the focus to the text field, since the clicked button disappears.
    frame.current?.querySelector('textarea')?.focus();
    note.save();
  };
  return (
    <div ref={frame} className="site-note">
      <TextAreaUnified
        label={localize('site.checklist.note')}
        value={text}
        onChange={(value) => {
          setText(value);
          note.write(value);
        }}
      />
      <p className="u-second" aria-live="polite">
        {state === 'saving' && localize('site.checklist.saving')}
        {state === 'saved' && localize('site.checklist.saved')}
        {state === 'failed' && localize('site.checklist.notSaved')}
        {state === 'outdated' && localize('site.checklist.outdated', { note: note.saved })}
      </p>
      {(state === 'failed' || state === 'outdated') && (
        <StyledButton
          label={localize(state === 'failed' ? 'actions.tryAgain' : 'actions.save')}
          onClick={save}
        />
      )}
    </div>
  );
}
