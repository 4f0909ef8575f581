import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import '../../../ui/platform/components/modals/texts';
import './drawSaveButtons.css';
import './texts';

interface SaveButtonsProps {
  isChanged: boolean;
  isSaving: boolean;
  save: () => unknown;
  discard: () => unknown;
}

/** For the header of a page whose entries are saved together, and for its footer on phones. */
export const drawSaveButtons = ({ isChanged, isSaving, save, discard }: SaveButtonsProps) => [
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

/** The class of such a page: on phones, its footer stays in sight while there is something to save. */
export const markUnsaved = (isChanged: boolean) => isChanged && 'site-unsaved';
