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

/** Opens a checklist beside the page, where it stays while its steps lead from page to page. */
export function openChecklist({ id, title }: Pick<Checklist, 'id' | 'title'>) {
  const panelId = `checklist-${id}`;
  // It may wait behind another panel, as the person left it.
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
  // The focus is still there when the page with the button that opened it has gone.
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
    // For the button at the edge, behind which the checklist may wait.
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

/** A phone has no room for both, and the person is on the way to the page. */
function makeWay() {
  if (!isMobile()) return;
  focusPage();
  GlobalPanel.collapse();
}

/** By checklist; they stay until all that was typed is saved. */
const notes = new Map<number, SelfSavingNote>();

/** Also of a note whose panel has closed. */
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
    // The page itself goes before the next pause.
    const saveNow = () => {
      if (!note.isSaved && note.state.value !== 'outdated') note.save();
    };
    window.addEventListener('beforeunload', saveNow);
    return () => window.removeEventListener('beforeunload', saveNow);
  }, [note]);
  const frame = useRef<HTMLDivElement>(null);
  const save = () => {
    // The button goes.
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
