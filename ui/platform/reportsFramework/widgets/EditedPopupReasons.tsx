import { InlineMessages } from '../../components/messages/InlineMessages';
import type { useEditedPopup } from './useEditedPopup';

/** Why the newest changes don't apply. */
export const EditedPopupReasons = ({
  popup: { reasons },
}: {
  popup: ReturnType<typeof useEditedPopup>;
}) =>
  reasons.length > 0 && (
    <InlineMessages isIncludeMargin>
      <InlineMessages.Error>{reasons.join(' ')}</InlineMessages.Error>
    </InlineMessages>
  );
