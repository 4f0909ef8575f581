import { type Request, type Response, Router } from 'express';
import { employers, listCompaniesFor } from '../data/companies';
import { fieldLists } from '../data/fieldLists';
import { fieldOfList, lookupLists } from '../data/lookupLists';
import { getKeySet } from '../keySets';
import { listLookupRows } from '../listLookupRows';
import { readCount, selectRows } from '../lists';
import { notFound } from '../refusals';
import type { Service } from '../Service';

/**
 * The data for lookups: companies, employers, cost centers, the lists of ids by which a page steps through
 * selected records, and the lists in `lookupLists`.
 */
export function lookupRoutes(service: Service) {
  const router = Router();

  /** The companies that the user can switch to. */
  router.get('/ui/lookup/companies', (request, response) => {
    const companies = listCompaniesFor(service.sessions.require(request).company_id);
    response.json({
      companies: companies.map(({ id, name, short_name }) => ({ id, name, short_name })),
      _total_count: companies.length,
    });
  });

  router.get('/ui/lookup/eins', (request, response) => {
    const { company_id } = service.sessions.require(request);
    const own = employers
      .filter((employer) => employer.company_id === company_id)
      .map(({ id, display_name, ein_name }) => ({ id, display_name, ein_name }));
    const { rows, total } = selectRows(own, request.query, ['ein_name']);
    response.json({ eins: rows, _total_count: total });
  });

  router.get('/ui/reports/keysets/:ref', (request, response) => {
    const keys = getKeySet(service, service.sessions.require(request), request.params.ref);
    const from = readCount('from', request.query.from, 0) ?? 0;
    const limit = readCount('limit', request.query.limit) ?? 100;
    response.json({ keys: keys.slice(from, from + limit) });
  });

  const answerList = (request: Request, response: Response, name: string) => {
    const all = listLookupRows(service, request, name);
    if (!all) throw notFound(`The list ${name}`);
    // Suggestions only contain the first rows.
    const isSuggesting = request.query.q !== undefined || Object.hasOwn(fieldLists, name);
    const query = { ...(isSuggesting && { size: '20' }), ...request.query };
    // Flags aren't searched, since "no" would find each row in which a flag is off.
    const searched = Object.keys(all[0] ?? {}).filter((column) => !column.startsWith('is_'));
    const { rows, total } = selectRows(all, query, searched);
    response.json({ [fieldOfList[name] ?? 'items']: rows, _total_count: total });
  };
  router.get(
    ['/ui/lookup/*name', '/v2/companies/:companyId/lookup/*name'],
    (request: Request<{ name: string[] }>, response) => {
      answerList(request, response, request.params.name.join('/'));
    },
  );
  // The areas of interest for a careers page. In the address, the company's name follows a "|".
  router.get('/ui/recruitment/lookup/companies/:company/areas-of-interest', (request, response) => {
    answerList(request, response, 'areas-of-interest');
  });
  router.get(RECRUITMENT_LISTS, (request, response) => {
    answerList(request, response, request.path.replace('/ui/', ''));
  });
  return router;
}

const RECRUITMENT_LISTS = Object.keys(lookupLists)
  .filter((name) => name.startsWith('recruitment/'))
  .map((name) => `/ui/${name}`);
