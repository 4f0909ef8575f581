/*
 * Joins the two hooks behind the notes and gives their results to both the content and the footer,
 * so that the footer's save button works on the text typed in the body. A successful save also
 * closes the popup.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { StyledButton } from '../buttons/StyledButton';
import { PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import { NotesContent } from './NotesContent';
import { useNoteEntry } from './useNoteEntry';
import { type NotesOwner, useNotes } from './useNotes';
import './texts';

/**
 * Links the popup to its heading: the wrapper's `labelledby` and the header's `titleId` must be
 * the same.
 */
const TITLE_ID = 'uploaddialog--title';

interface NotesPopupProps extends NotesOwner, ShownInPopup {
  title?: ReactNode;
  subtitle?: ReactNode;
  isReadOnly?: boolean;
  onClose?: () => void;
  ref?: Ref<{ componentClose(): Promise<void> }>;
}

/** The notes on a record, in a popup that asks before an unsaved one is lost. */
export function NotesPopup({
  title,
  subtitle,
  isReadOnly,
  close,
  onClose = close,
  ref,
  ...owner
}: NotesPopupProps) {
  // Gets all props not named above, such as the callbacks that load, save and delete notes.
  const list = useNotes(owner);
  const entry = useNoteEntry(list, {
    // The order matters: the saved text must no longer count as an unsaved change when the popup
    // closes.
    onSaved() {
      DirtyStateService.forceCleanLatestScope();
      onClose?.();
    },
  });
  // Lets the popup's opener request closing through the guard. The handle uses no props, so it
  // needs no dependencies.
  useImperativeHandle(ref, () => ({ componentClose: () => LeaveGuard.leavePopup() }), []);
  return (
    <PopupWrapper labelledby={TITLE_ID} onClose={() => onClose?.()}>
      <PopupWrapper.Header titleId={TITLE_ID} title={title} subTitle={subtitle} />
      <PopupWrapper.Body>
        <NotesContent
          list={list}
          entry={entry}
          isReadOnly={isReadOnly}
          isShowMoreEnabled={false}
          showSaveButtonUnderTextarea={false}
          isContentStretched={false}
          modifiers="m-in-popup"
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => onClose?.()} />
        {list.isAddingAllowed && (
          <StyledButton
            primary
            label={localize('actions.save')}
            aria-busy={list.isSaving}
            disabled={entry.isAddDisabled}
            onClick={entry.handleNoteSave}
          />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
