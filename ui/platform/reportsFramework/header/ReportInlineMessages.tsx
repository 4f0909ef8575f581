/*
 * Shows a report's messages in one block, in a fixed order: the report's own messages, then the
 * finished export, then the exports that still run. The texts come from the report's state, and
 * dismissing a message calls an action of the report, so nothing about dismissal is stored here.
 * Without messages the component renders nothing, not even the margin of the block.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { Template } from '../../components/display/Template';
import { Link } from '../../components/links/Link';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { KIND_OF_TYPE } from '../../components/messages/messageKinds';
import { useReport, useReportActions } from '../api/useReport';
import { completedReportsLink } from '../model/completedReportsLink';
import './texts';

/** The messages of a report, also those about exports in the background. */
export function ReportInlineMessages() {
  // Only `onRemoveMessage` is told which message to remove. The two export actions are passed on
  // as they are, so the notices of running exports share one handler.
  const { onRemoveMessage, onRemoveCompletedExportMessage, onRemoveInProgressExportsMessages } =
    useReportActions();
  const { inlineMessages, completedExportMessage, inProgressExportsMessages } = useReport(
    (state) => ({
      inlineMessages: state.inlineMessages,
      completedExportMessage: state.completedExportMessage,
      inProgressExportsMessages: state.inProgressExportsMessages,
    }),
  );
  // `completedReportsLink` is passed as an initializer, so its result is kept while the component
  // is mounted and isn't computed again with each render. Without a `homeUrl`, the place is named
  // as plain text.
  const [{ homeUrl }] = useState(completedReportsLink);
  // The completed export is a single value, not a list, so it is tested separately. With two
  // inline messages and one running export, the count is 3.
  const count = inlineMessages.length + inProgressExportsMessages.length;
  if (count === 0 && !completedExportMessage) return null;
  const place = localize('reports.myCompletedReports');
  const linkToReport = homeUrl ? <Link to={homeUrl}>{place}</Link> : place;
  return (
    <InlineMessages isIncludeMargin>
      {inlineMessages.map((message) => {
        // The capital letter is needed: JSX would take a lowercase name for an HTML tag.
        const Message = KIND_OF_TYPE[message.type];
        const dismiss = () => onRemoveMessage(message);
        return (
          <Message key={message.key} onDismiss={message.canDismiss ? dismiss : undefined}>
            {message.message as ReactNode}
          </Message>
        );
      })}
      {completedExportMessage && (
        <InlineMessages.SuccessPersistent onDismiss={onRemoveCompletedExportMessage}>
          <Template template={localize('reports.backgroundExportCompleted')}>
            <Template.Parameter name="linkToReport">{linkToReport}</Template.Parameter>
          </Template>
        </InlineMessages.SuccessPersistent>
      )}
      {inProgressExportsMessages.map(({ reportViewName }) => (
        <InlineMessages.Info key={reportViewName} onDismiss={onRemoveInProgressExportsMessages}>
          <Template template={localize('reports.backgroundExportInProgress')}>
            <Template.Parameter name="reportViewName">{reportViewName}</Template.Parameter>
            <Template.Parameter name="linkToReport">{linkToReport}</Template.Parameter>
          </Template>
        </InlineMessages.Info>
      ))}
    </InlineMessages>
  );
}
