/*
 * Shows buttons that open the document popup and two link popups, to try them by hand. The link
 * popups start from empty data and drop what is saved.
 */
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { ViewPopupService } from '../../../../../components/popups/ViewPopupService';
import { showInternalLinkPopup, showPanelLinkPopup } from '../../editorLinks/showLinkPopups';
import { EDIT_DOCUMENT_POPUP, EditDocumentPopupContainer } from './EditDocumentPopupContainer';

/**
 * The number of ids picks the mode: `[2]` edits one document, `[2, 3]` the fields both share, and
 * no ids upload a new one. The popup closes itself by this id.
 */
const edit = (documentIds?: number[]) =>
  ViewPopupService.showPopup({
    id: EDIT_DOCUMENT_POPUP,
    componentElement: <EditDocumentPopupContainer fileType="GENERAL" documentIds={documentIds} />,
  });

export const Documents = () => (
  <>
    <StyledButton label="Edit one" onClick={() => edit([2])} />{' '}
    <StyledButton label="Edit several" onClick={() => edit([2, 3])} />{' '}
    <StyledButton label="Add one" onClick={() => edit()} />{' '}
    <StyledButton label="Edit a missing one" onClick={() => edit([999])} />
  </>
);

export const LinksInLetters = () => (
  <>
    <StyledButton
      label="Link to a page"
      onClick={() => showInternalLinkPopup({ data: {}, onSave: () => {} })}
    />{' '}
    <StyledButton
      label="Link to the support panel"
      onClick={() => showPanelLinkPopup({ data: {}, onSave: () => {} })}
    />
  </>
);
