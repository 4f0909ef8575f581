/*
 * Renders a record's notes from two objects that the caller creates: `list`, with the loaded notes
 * and the state of loading, saving and deleting, and `entry`, with the text being written and its
 * handlers. It keeps no state of its own, so a caller can place another save button elsewhere that
 * uses the same `entry`. Typing goes to `entry`, while deleting and reloading go to `list`.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { fDateUtc } from '../../core/dates/userDates';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';
import { NoData } from '../display/NoData';
import { ShowMoreGroup } from '../display/ShowMoreGroup';
import { Spinner } from '../display/Spinner';
import { FormControl } from '../formControls/control/FormControl';
import { TextAreaUnifiedControl } from '../formControls/inputs/TextAreaUnifiedControl';
import { FailureNotice } from '../messages/FailureNotice';
import { InlineMessages } from '../messages/InlineMessages';
import type { NoteRecord } from './NotesService';
import type { NoteEntry } from './useNoteEntry';
import type { useNotes } from './useNotes';
import './Notes.css';
import './texts';
import '../messages/texts';

/**
 * Longer lists begin collapsed: of five notes, two are shown first and all five after expanding.
 * Exactly two notes appear as a plain list.
 */
const INITIAL_NOTES = 2;
/**
 * The modifiers declared for this component. The popup passes `m-in-popup`.
 */
const validator = new ModifiersValidator({ 'm-in-popup': true, 'm-in-tabs-container': true });

interface NotesContentProps {
  list: ReturnType<typeof useNotes>;
  /** The new note that the user is writing. */
  entry: NoteEntry;
  /**
   * Hides the form and the delete buttons, whatever the links of the record and its notes allow.
   */
  isReadOnly?: boolean;
  /** Whether all but the first notes are collapsed. */
  isShowMoreEnabled?: boolean;
  /**
   * False if the caller has a save button of its own, as the popup does in its footer.
   */
  showSaveButtonUnderTextarea?: boolean;
  isContentStretched?: boolean;
  modifiers?: ModifiersValue;
}

/** The list of notes, with a field for a new one. */
export function NotesContent({
  list,
  entry,
  isReadOnly = false,
  isShowMoreEnabled = true,
  showSaveButtonUnderTextarea = true,
  isContentStretched = true,
  modifiers,
}: NotesContentProps) {
  const { notes, loadFailure } = list;
  // Must stay above the return for the spinner: `useBackgroundModifiers` is a hook, and React
  // needs the same hooks in each render, loading or not.
  const className = classNames(
    'c-notes',
    isContentStretched && 'm-stretched',
    validator.getModifiers(modifiers),
    useBackgroundModifiers(),
  );
  // While loading, the spinner replaces everything, the form included.
  if (list.isLoading) return <Spinner size={2} />;
  // Shared by the plain list and by both groups of the collapsible one. The expanded group renders
  // all notes again, not just the remaining ones.
  const render = (shown: readonly NoteRecord[]) => (
    <ul className="c-notes__list">
      {shown.map((note) => (
        <Note key={note.id} note={note} list={list} isReadOnly={isReadOnly} />
      ))}
    </ul>
  );
  // A failed load shows a notice with a retry instead of the message that there are no notes,
  // since an empty list then proves nothing. The form doesn't depend on the load failure, only on
  // `isAddingAllowed` and `isReadOnly`.
  return (
    <div className={className}>
      {list.successMessages.length > 0 && (
        <InlineMessages isIncludeMargin>
          {list.successMessages.map((message) => (
            <InlineMessages.Success key={message} onDismiss={list.handleSuccessDismiss}>
              {message}
            </InlineMessages.Success>
          ))}
        </InlineMessages>
      )}
      {loadFailure !== undefined && (
        <FailureNotice title={localize('core.notLoaded')} onTryAgain={list.reload}>
          {explainFailure(loadFailure).join(' ')}
        </FailureNotice>
      )}
      {loadFailure === undefined && !notes.length && <NoData message={localize('core.noNotes')} />}
      {list.isAddingAllowed && !isReadOnly && (
        <FormControl
          ref={list.formRef}
          className="c-notes__form"
          displayErrors={entry.displayErrors}
          onChange={entry.handleFormChange}
        >
          <TextAreaUnifiedControl
            name="comment"
            label={localize('core.addNote')}
            required
            isClearable
            // Disabled while a note is being saved: text typed then would be lost when the popup closes.
            disabled={list.isSaving}
            value={entry.newNoteText}
            onChange={entry.handleTextAreaChange}
          />
          {showSaveButtonUnderTextarea && (
            <StyledButton
              primary
              label={localize('actions.save')}
              aria-busy={list.isSaving}
              disabled={entry.isAddDisabled}
              onClick={entry.handleNoteSave}
            />
          )}
        </FormControl>
      )}
      {notes.length > INITIAL_NOTES && isShowMoreEnabled ? (
        <ShowMoreGroup
          itemsToShow={notes}
          isShowMoreAlignedWithText
          prepareGroups={(items) => ({
            initialGroup: render(items.slice(0, INITIAL_NOTES)),
            numberOfInitialItems: INITIAL_NOTES,
            expandedGroup: render(items),
            numberOfExpandedItems: items.length,
          })}
        />
      ) : (
        notes.length > 0 && render(notes)
      )}
    </div>
  );
}
NotesContent.displayName = 'NotesContent';

interface NoteProps extends Pick<NotesContentProps, 'list' | 'isReadOnly'> {
  note: NoteRecord;
}

/**
 * The delete button appears only for a note that has its own delete link. `isDeleting` belongs to
 * the whole list, so one running deletion disables the buttons of all notes. A note without an
 * author's name is shown under the current user's.
 */
function Note({ note, list, isReadOnly }: NoteProps) {
  const { text, created_at, created_by, type, _links } = note;
  return (
    <li className="c-notes__note">
      <div className="c-notes__head">
        <b>{created_by?.display_name ?? User.full_name}</b>
        <span className="c-notes__date">{fDateUtc(created_at)}</span>
        {_links?.delete && !isReadOnly && (
          <IconButton
            iconName="icon-delete"
            title={localize('core.deleteNote')}
            ariaLabel={localize('core.deleteNote')}
            isDisabled={list.isDeleting}
            onClick={() => list.onNoteDelete(note)}
          />
        )}
      </div>
      {type && <div className="c-notes__type">{type.display_name}</div>}
      <p className="c-notes__text">{text}</p>
    </li>
  );
}
