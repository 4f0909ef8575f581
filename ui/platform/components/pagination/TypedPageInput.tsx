import { localize } from '@tovu/i18n';
import { PageInput, type PageInputProps } from './PageInput';
import './texts';

interface TypedPageInputProps extends PageInputProps {
  isWrong: boolean;
  /** Whether the error about the page number is shown below the field, not only in its icon's tooltip. */
  hasRoomForError?: boolean;
}

/** A field for the number of a page, with an error if there is no such page. */
export const TypedPageInput = ({
  isWrong,
  hasRoomForError = false,
  ...props
}: TypedPageInputProps) => (
  <PageInput
    displayLabel={false}
    {...props}
    isFormControl
    error={isWrong}
    errors={[localize('core.exceedPaginationNumber')]}
    isErrorIconShown={isWrong && hasRoomForError}
    modifiers="m-compact-size m-small-items"
  />
);
