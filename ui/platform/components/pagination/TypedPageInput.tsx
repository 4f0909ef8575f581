import { localize } from '@tovu/i18n';
import { PageInput, type PageInputProps } from './PageInput';
import './texts';

interface TypedPageInputProps extends PageInputProps {
  isWrong: boolean;
  /** What is wrong can be read below the field, and not only behind its icon. */
  hasRoomForError?: boolean;
}

/** The number of a page, which may turn out not to exist. */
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
