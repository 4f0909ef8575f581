import type { NextFunction, Request, Response } from 'express';
import { fail } from '../refusals';
import type { Service } from '../Service';

/** Refuses requests without a session, and changes of data without the page's XSRF token. */
export function checkSession({ sessions }: Service) {
  return (request: Request, _response: Response, next: NextFunction) => {
    const { token } = sessions.require(request);
    const isRead = ['GET', 'HEAD'].includes(request.method);
    if (!isRead && request.get('X-XSRF-TOKEN') !== token) {
      throw fail(403, 'INVALID_TOKEN', 'The request carries no valid XSRF token.');
    }
    next();
  };
}

/** Refuses requests for another company than the session's. */
export function checkCompany({ sessions }: Service) {
  return (request: Request<{ companyId: string }>, _response: Response, next: NextFunction) => {
    if (Number(request.params.companyId) !== sessions.require(request).company_id) {
      throw fail(403, 'OTHER_COMPANY', 'This session belongs to another company.');
    }
    next();
  };
}
