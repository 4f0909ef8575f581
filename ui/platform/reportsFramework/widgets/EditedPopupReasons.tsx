import { useEffect, useRef } from 'react';
import { InlineMessages } from '../../components/messages/InlineMessages';
import type { useEditedPopup } from './useEditedPopup';

/** Why the newest changes don't apply. It comes into sight, as the button is below a long form. */
export function EditedPopupReasons({
  popup: { reasons },
}: {
  popup: ReturnType<typeof useEditedPopup>;
}) {
  const notice = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (reasons.length) notice.current?.scrollIntoView({ block: 'center' });
  }, [reasons]);
  return (
    reasons.length > 0 && (
      <div ref={notice}>
        <InlineMessages isIncludeMargin>
          <InlineMessages.Error>{reasons.join(' ')}</InlineMessages.Error>
        </InlineMessages>
      </div>
    )
  );
}
