/*
 * Assembles the routers of the REST interface into one and fixes the order in which they see a
 * request. A request first gets its headers, then passes the few routes that need no session, then
 * `checkSession`, and then the routers of the single areas, until one of them answers. What none
 * of them answers ends in the last handler, which reports it as not found. The `service` is handed
 * to nearly all routers, so they work on the same data and sessions. Moving a line can change who
 * may call a route or which router answers it.
 */
import { randomUUID } from 'node:crypto';
import { Router } from 'express';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { addressRoutes } from './addressRoutes';
import { agentRoutes } from './agentRoutes';
import { announcementRoutes } from './announcementRoutes';
import { answerRoutes } from './answerRoutes';
import { assignmentRoutes } from './assignmentRoutes';
import { bootstrapRoutes, demoRoutes } from './bootstrapRoutes';
import { chartRoutes } from './chartRoutes';
import { checklistRoutes } from './checklistRoutes';
import { checkCompany, checkSession } from './checkSession';
import { costCenterRoutes } from './costCenterRoutes';
import { customFormRoutes } from './customFormRoutes';
import { deviceRoutes } from './deviceRoutes';
import { documentRoutes } from './documentRoutes';
import { employeeRoutes } from './employeeRoutes';
import { filterRoutes } from './filterRoutes';
import { helpContentRoutes } from './helpContentRoutes';
import { incidentRoutes } from './incidentRoutes';
import { insightRoutes } from './insightRoutes';
import { jobHistoryRoutes } from './jobHistoryRoutes';
import { jobRoutes } from './jobRoutes';
import { letterImageRoutes } from './letterImageRoutes';
import { letterRoutes } from './letterRoutes';

import { lookupRoutes } from './lookupRoutes';
import { messageRoutes } from './messageRoutes';
import { mobileRoutes } from './mobileRoutes';
import { navigationRoutes } from './navigationRoutes';
import { newEmployeeRoutes } from './newEmployeeRoutes';
import { noteRoutes } from './noteRoutes';
import { offerLetterRoutes } from './offerLetterRoutes';
import { passwordRoutes } from './passwordRoutes';
import { paymentRoutes } from './paymentRoutes';
import { payPeriodRoutes } from './payPeriodRoutes';
import { personalRoutes } from './personalRoutes';
import { phoneRoutes } from './phoneRoutes';
import { photoRoutes, publicPhotoRoutes } from './photoRoutes';
import { previewRoutes } from './previewRoutes';
import { productFeedbackRoutes } from './productFeedbackRoutes';
import { punchRoutes } from './punchRoutes';
import { quickLinkRoutes } from './quickLinkRoutes';
import { recentlyVisitedRoutes } from './recentlyVisitedRoutes';
import { reportRoutes } from './reportRoutes';
import { requisitionRoutes } from './requisitionRoutes';
import { screenRoutes } from './screenRoutes';
import { selectionRoutes } from './selectionRoutes';
import { settingsRoutes } from './settingsRoutes';
import { signatureRoutes } from './signatureRoutes';
import { speechRoutes } from './speechRoutes';
import { supportPanelRoutes } from './supportPanelRoutes';
import { surveyRoutes } from './surveyRoutes';
import { teamHoursRoutes } from './teamHoursRoutes';
import { timeOffRoutes } from './timeOffRoutes';
import { timeRoutes } from './timeRoutes';
import { todoRoutes } from './todoRoutes';

/** The REST interface, at "/ta/rest". */
export function restRoutes(service: Service) {
  const router = Router();
  // Has to stay first, so that refusals and answers without a session carry these headers too.
  // Each request gets a new id, and `no-store` keeps browsers from showing old data after a
  // change. Without the call of `next`, requests would hang here.
  router.use((_request, response, next) => {
    response.set({ RequestId: randomUUID(), 'Cache-Control': 'no-store' });
    next();
  });

  // Stands above the session check, so that a monitor can call it without signing in.
  router.get('/v1/health', (_request, response) => {
    response.json({ healthy: true });
  });
  // Errors are reported from pages without a session too; the request log keeps them.
  router.post('/ui/stacktrace', (_request, response) => {
    response.json({});
  });
  // These two routers are mounted before `checkSession`, so their routes answer visitors who
  // haven't signed in. A route that needs a session belongs below.
  router.use(publicPhotoRoutes(service));
  router.use(demoRoutes(service));

  // The dividing line of this list: requests reach the routers below it after they have passed
  // this check, and handlers there rely on that.
  router.use(checkSession(service));
  // Runs for each address that starts with a company's id, whichever router answers it later. It
  // has to come before those routers, and its path gives the check the `companyId`.
  router.use('/v2/companies/:companyId', checkCompany(service));
  // From here on, the first router with a fitting route answers, and later ones don't see the
  // request. The order matters where two routers share an address, above all when one of them uses
  // a placeholder such as `:id`.
  router.use(bootstrapRoutes(service));
  router.use(mobileRoutes(service));
  router.use(navigationRoutes(service));
  router.use(todoRoutes(service));
  router.use(checklistRoutes(service));
  router.use(timeRoutes(service));
  router.use(teamHoursRoutes(service));
  router.use(punchRoutes(service));
  router.use(assignmentRoutes(service));
  router.use(requisitionRoutes(service));
  router.use(incidentRoutes(service));
  router.use(timeOffRoutes(service));
  router.use(settingsRoutes(service));
  router.use(passwordRoutes(service));
  router.use(employeeRoutes(service));
  router.use(jobHistoryRoutes(service));
  router.use(newEmployeeRoutes(service));
  router.use(quickLinkRoutes(service));
  router.use(recentlyVisitedRoutes(service));
  router.use(personalRoutes(service));
  router.use(phoneRoutes(service));
  router.use(photoRoutes(service));
  router.use(documentRoutes(service));
  router.use(previewRoutes(service));
  router.use(customFormRoutes(service));
  router.use(signatureRoutes(service));
  router.use(noteRoutes(service));
  // Takes no service, as do `addressRoutes`, `offerLetterRoutes` and `speechRoutes`.
  router.use(paymentRoutes());
  router.use(addressRoutes());
  router.use(announcementRoutes(service));
  router.use(costCenterRoutes(service));
  router.use(letterImageRoutes(service));
  router.use(filterRoutes(service));
  router.use(selectionRoutes(service));
  router.use(letterRoutes(service));
  router.use(messageRoutes(service));
  router.use(offerLetterRoutes());
  // Its GET route for a view, `/ui/reports/:key/settings/:id`, fits whatever single word follows
  // `settings`. A router with a fixed GET address in that place has to be mounted above this line
  // to be reached.
  router.use(reportRoutes(service));
  router.use(payPeriodRoutes(service));
  // Two routers above, `selectionRoutes` and `reportRoutes`, also have addresses under
  // `/ui/lookup`. They get those requests first.
  router.use(lookupRoutes(service));

  router.use(jobRoutes(service));
  router.use(insightRoutes(service));
  router.use(chartRoutes(service));
  router.use(deviceRoutes(service));
  // One address under `/ui/screen` is answered earlier, by `selectionRoutes`.
  router.use(screenRoutes(service));
  router.use(agentRoutes(service));
  router.use(answerRoutes(service));
  router.use(speechRoutes());
  router.use(supportPanelRoutes(service));
  router.use(productFeedbackRoutes(service));
  router.use(helpContentRoutes(service));
  router.use(surveyRoutes(service));
  // Has no path, so it takes whatever is left and must stay last; a router mounted after it would
  // never be reached. The path in the message is relative to the place where this router is
  // mounted, so it reads "GET /ui/unknown" without "/ta/rest".
  router.use((request) => {
    throw notFound(`${request.method} ${request.path}`);
  });
  return router;
}
