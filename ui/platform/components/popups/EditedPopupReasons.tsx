import { useEffect, useRef } from 'react';
import { InlineMessages } from '../messages/InlineMessages';
import type { useEditedPopup } from './useEditedPopup';

interface EditedPopupReasonsProps {
  popup: Pick<ReturnType<typeof useEditedPopup>, 'reasons'>;
}

/** Says why a popup's changes couldn't be applied. Scrolls into view, since the form may be long. */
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
