import { localize } from '@tovu/i18n';
import { type ComponentType, useRef } from 'react';
import { readRecords } from '../../core/collections/readRecords';
import { Complaint } from '../../core/http/Complaint';
import { messagePort } from '../../core/http/messagePort';
import type { RequestOptions } from '../../core/http/requestTypes';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { capitalize } from '../../core/text/stringUtils';
import { ViewPopupService } from '../popups/ViewPopupService';
import { hasActionLink, LINK_ACTION_IDS, LinksActionExecutor } from './linkActions';
import { NotesButton } from './NotesButton';
import { NotesPopup } from './NotesPopup';
import { type NoteRecord, type NotesListResponse, NotesService } from './NotesService';
import type { NotesProps as SlotProps } from './notesSlot';
import './texts';
import '../../core/http/texts';

const POPUP_ID = 'NOTES_POPUP';

interface NotesProps extends SlotProps {
  /** If false, users can only add notes if the service's response allows it. */
  isCanAddNote?: boolean;
  /** Saves a note instead of using the record's link for new notes. */
  onNoteSave?: (text: string) => Promise<unknown> | undefined;
  /** Replaces the button that opens the notes. */
  customIcon?: ComponentType<{
    title: string;
    count?: number;
    icon: string;
    onClick: () => void;
  }>;
}

/** If the notes can't be loaded, the popup itself shows the error. */
const ERRORS_IN_POPUP: RequestOptions = {
  isRequired: true,
  isReturnErrors: true,
  canShowOfflineModal: false,
};
const ERRORS_IN_DIALOG: RequestOptions = { isRequired: true, canShowOfflineModal: true };

/** The button for a record's notes. Records without a link to notes have no button. */
export function Notes({
  linksModel,
  onChangeLinksModel,
  isCanAddNote = true,
  isNotesReadOnly,
  onNoteSave,
  customIcon: CustomIcon,
}: NotesProps) {
  const notesCount = useRef<number>(undefined);
  const { GET_NOTES, CREATE_NOTES } = LINK_ACTION_IDS;
  const counters = linksModel?._counters as Record<string, number> | undefined;
  /** Reports the new number of notes to the parent component. The record's other counters stay. */
  const updateCounter = useEvent(() => {
    if (notesCount.current === undefined) return;
    onChangeLinksModel?.({
      ...linksModel,
      _counters: { ...counters, notes: notesCount.current },
    });
  });
  if (!hasActionLink({ linksModel, actionId: GET_NOTES })) return null;

  const count = counters?.notes;
  const title = capitalize(localize('core.notes'));
  const isAddingAllowed = isCanAddNote && hasActionLink({ linksModel, actionId: CREATE_NOTES });
  const changeCount = (change: number) => {
    if (notesCount.current !== undefined) notesCount.current += change;
  };

  const openPopup = () => {
    let known: readonly NoteRecord[] = [];
    const getNotes = async (options: RequestOptions) => {
      const answer = await LinksActionExecutor.execAction<NotesListResponse | null>({
        linksModel,
        actionId: GET_NOTES,
        options,
      });
      notesCount.current = answer?.notes && readRecords(answer.notes).length;
      return answer;
    };
    const addNote = createNoteAdder();
    return ViewPopupService.showPopup({
      id: POPUP_ID,
      componentElement: (
        <NotesPopup
          title={title}
          isReadOnly={isNotesReadOnly}
          isAddingAllowed={isAddingAllowed}
          onGetNotes={async () => {
            const answer = await getNotes(ERRORS_IN_POPUP);
            known = readRecords(answer?.notes);
            return answer;
          }}
          onNoteDelete={async (link) => {
            await NotesService.removeNote(link);
            changeCount(-1);
          }}
          onNoteSave={async (text, addLink) => {
            const write = () =>
              isAddingAllowed
                ? LinksActionExecutor.execAction<Partial<NoteRecord> | null>({
                    linksModel,
                    actionId: CREATE_NOTES,
                    payload: { text },
                    options: { fullResponse: false },
                  })
                : NotesService.saveNote(text, addLink);
            const read = async () => readRecords((await getNotes(ERRORS_IN_DIALOG))?.notes);
            const saving = onNoteSave?.(text);
            if (saving) await saving;
            // `addNote` returns false if it had to load the notes again, which has already updated their
            // number.
            else if (!(await addNote(text, { known, read, write }))) return;
            changeCount(1);
          }}
          onUpdateCounter={updateCounter}
          onClose={() => ViewPopupService.close(POPUP_ID)}
        />
      ),
    });
  };

  if (CustomIcon) {
    return <CustomIcon title={title} count={count} icon="icon-note" onClick={openPopup} />;
  }
  return <NotesButton title={title} counter={count} unread={Boolean(count)} onClick={openPopup} />;
}

interface NoteList {
  /** The notes that existed before the new one was added. */
  known: readonly NoteRecord[];
  /** Loads the current notes from the service. Notifies the user if that fails. */
  read: () => Promise<readonly NoteRecord[]>;
  write: (text: string) => Promise<Partial<NoteRecord> | null>;
}

/**
 * Adds a note, but never twice, even if responses get lost. Resolves with true if the service has confirmed
 * the note, and with false if the list had to be loaded to find it.
 */
function createNoteAdder() {
  /** The texts of earlier attempts, which may have been saved although no response arrived. */
  const tried = new Set<string>();

  return async (text: string, { known, read, write }: NoteList) => {
    const isThere = async () => {
      const ids = new Set(known.map(({ id }) => id));
      return (await read()).some(
        (note) => !ids.has(note.id) && String(note.text).trim() === text.trim(),
      );
    };
    if (tried.has(text) && (await isThere())) return false;
    tried.add(text);
    const answer = await write(text);
    if (answer?.id !== undefined) return true;
    if (await isThere()) return false;
    const complaint = new Complaint(localize('core.serverError'));
    messagePort.error({ content: complaint.message });
    throw complaint;
  };
}
