/*
 * Serves the announcements of the signed-in user's company, and remembers which popups each
 * account has dismissed. Every route first calls `readDismissed`, which also checks that the
 * employee in the address is the signed-in one. Dismissing adds an id to a set in `service.data`,
 * and the list then shows that announcement without its popup. Times are stored as distances and
 * computed from the current time in `toRecord`.
 */
import { type Request, Router } from 'express';
import { now } from '../clock';
import { type Announcement, announcements } from '../data/announcements';
import { nameOfEmployee } from '../data/employees';
import { type Language, languageOf } from '../data/languages';
import { settingsOf } from '../data/users';
import { getEmployee, getSignedIn, photoAddress } from '../people';
import { notFound } from '../refusals';
import type { Service } from '../Service';

const ANNOUNCEMENTS = '/v2/companies/:companyId/employees/:id/announcements';

/** The company's announcements for each employee. Statistics about them are accepted, but not stored. */
export function announcementRoutes(service: Service) {
  const router = Router();

  // Returns the stored set itself, not a copy, so an id that a route adds to it is kept for later
  // requests.
  const readDismissed = (request: Request) => {
    const { account_id } = service.sessions.require(request);
    // An id that isn't a number becomes NaN, which equals nothing, and so is answered as not found
    // too.
    if (Number(request.params.id) !== account_id) throw notFound('This account’s list');
    const dismissed = service.data.dismissedPopups.get(account_id) ?? new Set();
    // Without this line, a set created for the account's first request would be lost, and with it
    // the first dismissal.
    service.data.dismissedPopups.set(account_id, dismissed);
    return dismissed;
  };

  router.get(ANNOUNCEMENTS, (request, response) => {
    const dismissed = readDismissed(request);
    const isForPopup = request.query.is_popup === 'true';
    // Dismissed popups are changed before the filter runs. So a dismissed announcement is missing
    // if only popups are requested, but stays in the full list as an ordinary one.
    const found = (announcements[service.sessions.require(request).company_id] ?? [])
      .map((each) => ({ ...each, isPopup: each.isPopup && !dismissed.has(each.id) }))
      .filter(({ isPopup }) => isPopup || !isForPopup)
      .map((each) => toRecord(service, each, languageOf(request)));
    response.json({
      announcements: found,
      has_announcement_permission: settingsOf(getSignedIn(service, request)).isManager,
      announcements_link: '',
    });
  });

  router.delete(`${ANNOUNCEMENTS}/:announcementId/popup`, (request, response) => {
    // Dismissing the same popup again changes nothing and gets the same 204.
    readDismissed(request).add(Number(request.params.announcementId));
    response.status(204).end();
  });

  router.put(`${ANNOUNCEMENTS}/statistics`, (request, response) => {
    // Called only for its check of the account. The returned set isn't needed.
    readDismissed(request);
    response.json({ statistics: request.body?.statistics ?? [] });
  });
  return router;
}

function toRecord(service: Service, announcement: Announcement, language: Language) {
  const { id, headline, body, author, picture, age, lasts, countdown } = announcement;
  const writer = getEmployee(service, author);
  // Counts days of 24 hours from now, and back if negative. An `age` of 2 gives a time 48 hours
  // ago, and a `lasts` of 5 an end in 120 hours, counted from now and not from the creation. A
  // `lasts` of 0 still gives an end, as only `undefined` means that there is none.
  const day = (days: number) =>
    now()
      .add({ hours: days * 24 })
      .toString();
  return {
    id,
    headline: headline[language],
    body: body?.[language],
    created_by: {
      account_id: author,
      display_name: nameOfEmployee(writer),
      _links: { photo_href: photoAddress(writer) },
    },
    created_at: day(-age),
    available_from: day(-age),
    available_to: lasts === undefined ? undefined : day(lasts),
    countdown: countdown && {
      interval: countdown.interval,
      to: now().add({ hours: countdown.hours }).toString(),
    },
    show_as_popup: announcement.isPopup,
    show_on_dashboard_as: announcement.severity,
    documents: [],
    display_type: 'TEXT',
    _links: { image_href: picture && photoAddress(getEmployee(service, picture)) },
  };
}
