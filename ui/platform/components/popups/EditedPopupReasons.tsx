import { useEffect, useRef } from 'react';
import { InlineMessages } from '../messages/InlineMessages';
import type { useEditedPopup } from './useEditedPopup';

interface EditedPopupReasonsProps {
  popup: Pick<ReturnType<typeof useEditedPopup>, 'reasons'>;
}

/** Why the newest changes don't apply. It comes into sight, as the button is below a long form. */
export function EditedPopupReasons({ popup }: EditedPopupReasonsProps) {
  const reasons = popup.reasons.join(' ');
  const notice = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (reasons) notice.current?.scrollIntoView({ block: 'center' });
  }, [reasons]);
  return (
    reasons && (
      <div ref={notice}>
        <InlineMessages isIncludeMargin>
          <InlineMessages.Error>{reasons}</InlineMessages.Error>
        </InlineMessages>
      </div>
    )
  );
}
