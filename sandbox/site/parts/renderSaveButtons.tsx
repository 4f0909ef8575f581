import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import '../../../ui/platform/components/modals/texts';
import './renderSaveButtons.css';
import './texts';

interface SaveButtonsProps {
  isChanged: boolean;
  isSaving: boolean;
  save: () => unknown;
  discard: () => unknown;
}

/** Buttons that save or discard all changes on a page, for its header, or its footer on phones. */
export const renderSaveButtons = ({ isChanged, isSaving, save, discard }: SaveButtonsProps) => [
  <StyledButton
    key="discard"
    label={localize('site.discardChanges')}
    disabled={!isChanged || isSaving}
    onClick={discard}
  />,
  <StyledButton
    key="save"
    primary
    label={localize('actions.save')}
    disabled={!isChanged}
    aria-busy={isSaving}
    onClick={save}
  />,
];

/** The class name of the page. On phones, the footer stays visible while there are unsaved changes. */
export const markUnsaved = (isChanged: boolean) => isChanged && 'site-unsaved';
