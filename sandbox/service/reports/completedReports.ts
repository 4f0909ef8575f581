/*
 * Stores finished reports for an account and lists those that the signed-in user can get now. Each
 * report is registered as a download in three file types, and its entry keeps the keys. Entries
 * are only appended here, and both the ids and the listing rely on that order.
 */
import type { Request } from 'express';
import { Temporal } from 'temporal-polyfill';
import { now } from '../clock';
import { getLocalTime, getSignedIn } from '../people';
import type { Service } from '../Service';
import { addDownload } from './downloads';
import type { ExportedView } from './reportRecords';

const FILES = { Xlsx: 'Excel', PDF: 'PDF', CSV: 'CSV' };

interface Completion {
  account_id: number;
  completed_at: Temporal.Instant;
  available_until?: string;
}

export function keepCompletedReport(
  service: Service,
  view: ExportedView,
  { account_id, completed_at, available_until }: Completion,
) {
  const { completedReports } = service.data;
  // Continues from the last entry's id; the first report gets 1.
  completedReports.push({
    id: (completedReports.at(-1)?.id ?? 0) + 1,
    account_id,
    title: view.title,
    completed_at: completed_at.toString(),
    available_until,
    files: Object.entries(FILES).map(([type, label]) => ({
      label,
      key: addDownload(service, view, { type, useUnicode: true, isKept: true }),
    })),
  });
}

/** The user's completed reports that are available now, the latest first. */
export function listCompletedReports(service: Service, request: Request) {
  const { account_id: accountId } = getSignedIn(service, request);
  const today = getLocalTime(service, request).toPlainDate().toString();
  // Reports with a completion time in the future stay hidden until then. The last day is included:
  // "2025-03-31" is still listed on that date, since ISO dates compare correctly as texts.
  return service.data.completedReports
    .filter(
      ({ account_id, completed_at, available_until }) =>
        account_id === accountId &&
        Temporal.Instant.compare(completed_at, now()) <= 0 &&
        (!available_until || available_until >= today),
    )
    .toReversed();
}
