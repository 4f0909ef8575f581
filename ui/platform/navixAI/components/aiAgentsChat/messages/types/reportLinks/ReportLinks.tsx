/*
 * Shows an agent's reply as a list of report links, or a sentence when the reply holds no reports.
 * The reply's `list` is read into records, each record becomes one `ReportLink`, and a click
 * passes its address to `openReport`, which picks the way to open it. Every field goes through
 * `readText` before it is shown or used.
 */
import { localize } from '@tovu/i18n';
import { IconLink } from '../../../../../../components/links/IconLink';
import { isSafeAddress } from '../../../../../../core/dom/safeAddress';
import { SystemBrowser } from '../../../../../../core/navigation/SystemBrowser';
import { Router } from '../../../../../../core/router/Router';
import type { MessageDisplayProps } from '../../messageTypes';
import { type ReplyRecord, readRecords, readResponse, readText } from '../../replyContent';
import '../../../../../../components/layout/FlexGrid.css';
import './ReportLinks.css';
import './texts';

/** Links to reports that match the user's question. */
export function ReportLinks({ message: { text } }: MessageDisplayProps) {
  const reports = readRecords(readResponse(text).list);
  // An empty result gets its own message, so the user never sees the success sentence above an
  // empty list.
  if (!reports.length) return <p>{localize('navixAI.reportLinksNoReports')}</p>;
  return (
    <div className="c-ai-agents-chat__report-links">
      <p>{localize('navixAI.reportLinksSuccess')}</p>
      <ul>
        {reports.map((report, index) => (
          <ReportLink key={index} report={report} />
        ))}
      </ul>
    </div>
  );
}

function ReportLink({ report }: { report: ReplyRecord }) {
  const name = readText(report.name);
  const description = readText(report.description);
  return (
    <li className="c-ai-agents-chat__report-link mb-1">
      <div className="c-flex m-between-middle">
        <h5>{name}</h5>
        <IconLink
          title={name}
          modifiers="m-box m-heading-xs"
          iconClasses="icon-open-link"
          trackingId={`report-link-${readText(report.id)}`}
          onClick={() => openReport(readText(report.url))}
        />
      </div>
      {description && (
        <div className="c-ai-agents-chat__report-link-description">
          <p>{description}</p>
        </div>
      )}
    </li>
  );
}

/** An address that doesn't begin with "https://" or "http://" is a page of the client. */
function openReport(url: string) {
  if (/^https?:\/\//i.test(url)) SystemBrowser.open(url, '_blank');
  else if (isSafeAddress(url)) Router.navigate(url);
}
