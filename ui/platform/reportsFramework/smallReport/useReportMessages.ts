/*
 * Keeps the messages above a report in state and hands out the actions that add or clear them. The
 * owner's note is no part of that state: it is built from the props on each render and comes
 * first, before the messages in the order they were shown.
 */
import { useMemo, useState } from 'react';
import type { ReportBasedLookupEntryProps } from '../../components/lookupsReportBased/common/reportContract';
import {
  INLINE_MESSAGES_TYPES,
  type InlineMessageType,
} from '../../components/messages/inlineMessageConstants';
import type { InlineMessageItem } from '../../components/messages/messageKinds';

/**
 * Shared by all users of the hook, so no two messages get the same id.
 */
let lastId = 0;

/** What stands above the rows: the owner's note, and what callers of the report have to say. */
export function useReportMessages({
  reportDescription,
  isReportDescriptionFixed,
}: Pick<ReportBasedLookupEntryProps, 'reportDescription' | 'isReportDescriptionFixed'>) {
  const [shown, setShown] = useState<readonly InlineMessageItem[]>([]);
  const [isNoteOpen, setIsNoteOpen] = useState(true);

  // The actions stay the same between renders. They can, because they change the state through
  // updater functions and read nothing from a render.
  const actions = useMemo(() => {
    const show = (type: InlineMessageType) => (texts: string | readonly string[]) => {
      const added = [texts].flat().map((message): InlineMessageItem => {
        lastId += 1;
        const id = `message ${lastId}`;
        const onDismiss = () => setShown((now) => now.filter((each) => each.id !== id));
        return { id, type, message, onDismiss };
      });
      setShown((now) => [...now, ...added]);
    };
    return {
      showError: show(INLINE_MESSAGES_TYPES.ERROR),
      showWarning: show(INLINE_MESSAGES_TYPES.WARNING),
      showSuccess: show(INLINE_MESSAGES_TYPES.SUCCESS),
      // The note isn't among these, so it stays.
      clearInlineMessages: () => setShown([]),
    };
  }, []);

  const note: InlineMessageItem | undefined = reportDescription && {
    ...reportDescription,
    id: 'note',
    onDismiss: isReportDescriptionFixed ? undefined : () => setIsNoteOpen(false),
  };
  return { messages: note && isNoteOpen ? [note, ...shown] : shown, actions };
}
