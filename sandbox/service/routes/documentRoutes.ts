/*
 * Keeps document records and the bytes of their files apart: a client first posts a record, then
 * uploads the file to the address under `_links`. Both routers work on the objects in
 * `service.data.documents`, so an upload sets `content` and `file_size` on the record itself.
 * Reads of a single document pass through `findDocument`, which applies the visibility rules, and
 * changes pass through `findOwn`, which also demands ownership. Until its content has arrived, a
 * record is missing from the list, though it can be fetched by its id.
 */
import express, { type Request, Router } from 'express';
import { documentTypes, isPrivate, type StoredDocument } from '../data/documents';
import { languageOf, speak, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { selectRows } from '../lists';
import { getLocalTime, getSignedIn } from '../people';
import { fail, notFound, Refusal, refuse } from '../refusals';
import type { Service } from '../Service';
import { checkSession } from './checkSession';

const IDS = '/v2/companies/:companyId/ids';
const LARGEST = 5_000_000;
const PROGRAM = text(
  'Programs can’t be uploaded.',
  'Programme können nicht hochgeladen werden.',
  'Les programmes ne peuvent pas être téléversés.',
);

/**
 * A document that the user may not see gives the same error as one that doesn't exist, so the
 * answer doesn't reveal its existence. An id that isn't a number becomes NaN, which equals no id,
 * and ends in that error too.
 */
export function findDocument(service: Service, request: Request, wanted = request.params.id) {
  const document = service.data.documents.find(({ id }) => id === Number(wanted));
  if (!document || !isVisible(service, request, document)) {
    throw notFound(`The document ${wanted}`);
  }
  return document;
}

/**
 * The company must match in every case, even for administrators. Within the company, a private
 * document is visible to its owner and to administrators. `isHR` is a function so that the user's
 * settings are read only if the cheaper tests haven't decided.
 */
function isVisible(service: Service, request: Request, document: StoredDocument) {
  const { company_id, account_id } = service.sessions.require(request);
  const isHR = () => settingsOf(getSignedIn(service, request)).isAdministrator;
  return (
    document.company_id === company_id &&
    (!isPrivate(document) || document.owner === account_id || isHR())
  );
}

/**
 * The visibility check comes first: a hidden document gives "not found", and 403 is left for
 * documents that the user can see but doesn't own. Administrators get no exception here, so they
 * can read private documents of others but not change them.
 */
function findOwn(service: Service, request: Request, id = request.params.id) {
  const document = findDocument(service, request, id);
  if (document.owner === service.sessions.require(request).account_id) return document;
  throw fail(403, 'NOT_YOURS', 'Only its owner can change a document.');
}

/** A document as people see it: only its owner gets the links to change it. */
export function describeDocument(service: Service, document: StoredDocument, request: Request) {
  // Takes the bytes, the text, the company and the owner out of `fields`, which is spread into the
  // response below. A new internal field of `StoredDocument` must be added here, or clients will
  // receive it.
  const { content, text: _, company_id, owner, ...fields } = document;
  const link = `${request.protocol}://${request.get('host')}/ta/content/${document.id}`;
  const isOwn = owner === service.sessions.require(request).account_id;
  const language = languageOf(request);
  // The stored document type counts only by its id: the whole entry comes from `documentTypes`,
  // and an unknown or missing id gives undefined, which JSON leaves out.
  return {
    ...fields,
    display_name: speak(document.display_name, language),
    description: document.description && speak(document.description, language),
    document_type: documentTypes.find(({ id }) => id === Number(document.document_type?.id)),
    _links: isOwn
      ? { content_rw: link, delete: `/v2/companies/${company_id}/ids/${document.id}` }
      : { content_r: link },
  };
}

/** The documents' records, without the content of the files. */
export function documentRoutes(service: Service) {
  const router = Router();

  const toRecord = (document: StoredDocument, request: Request) =>
    describeDocument(service, document, request);
  /** Reads the sent fields of a document, which belongs to `owner` unless it is attached to a message. */
  const readFields = (request: Request, owner: number | string) => {
    const { body } = request;
    const { type, file_name, file_size } = body ?? {};
    // The default applies only if the request has no `linked_id`. It is stored as a string because
    // the list compares it strictly with the query's text: owner 7 becomes "7" and is found by
    // `linked_id=7`.
    const { linked_id = type === 'HR_DOCUMENT' ? '' : owner } = body ?? {};
    // The negated comparison also rejects a missing size, since undefined >= 0 is false. A size of
    // 0 passes.
    if (!type || !file_name || !(file_size >= 0)) {
      throw fail(400, 'INCOMPLETE', 'Send "type", "file_name" and "file_size".');
    }
    if (/\.(exe|msi|bat)$/i.test(file_name)) throw refuse(PROGRAM[languageOf(request)]);
    // The result has every key, even for fields that weren't sent. When PUT assigns it to a
    // document, a missing description therefore replaces the stored one with undefined, and a
    // missing name or date falls back to the file name or to today.
    return {
      linked_id: String(linked_id),
      type,
      file_name,
      file_size,
      display_name: body.display_name ?? file_name,
      description: body.description,
      document_type: body.document_type,
      file_date: body.file_date ?? getLocalTime(service, request).toPlainDate().toString(),
      attributes: body.attributes,
    };
  };

  router
    .route(IDS)
    .get((request, response) => {
      const { linked_id, type } = request.query;
      // An empty `linked_id` is still a filter, as only undefined switches it off, while an empty
      // `type` filters nothing. Records whose file hasn't been uploaded yet have no content and
      // are left out.
      const found = service.data.documents.filter(
        (document) =>
          isVisible(service, request, document) &&
          document.content &&
          (linked_id === undefined || document.linked_id === linked_id) &&
          (!type || document.type === type),
      );
      const documents = found.map((document) => toRecord(document, request));
      response.json({ documents, canCreate: true });
    })
    .post((request, response) => {
      const { account_id: owner, company_id } = service.sessions.require(request);
      // One more than the highest id: 3 and 9 give 10. The 0 makes the first id 1 in an empty
      // list, where `Math.max` would otherwise return -Infinity.
      const id = Math.max(0, ...service.data.documents.map((document) => document.id)) + 1;
      service.data.documents.push({ id, company_id, owner, ...readFields(request, owner) });
      response.status(201).location(`/v2/companies/${company_id}/ids/${id}`).json({ id });
    });

  router.get('/ui/lookup/companies/:companyId/document-types', (request, response) => {
    const { rows, total } = selectRows(documentTypes, request.query, ['display_name']);
    response.json({ items: rows, _total_count: total, policy: { doctype_required: false } });
  });

  router
    .route(`${IDS}/:id`)
    .get((request, response) => {
      response.json(toRecord(findDocument(service, request), request));
    })
    .put((request, response) => {
      const document = findOwn(service, request);
      // Passes the present `linked_id` as the default, so that a document attached elsewhere isn't
      // moved to its owner when the request omits the field. For the type HR_DOCUMENT,
      // `readFields` doesn't use this default.
      Object.assign(document, readFields(request, document.linked_id));
      response.json(toRecord(document, request));
    })
    .delete((request, response) => {
      const document = findOwn(service, request);
      service.data.documents = service.data.documents.filter((other) => other !== document);
      response.status(204).end();
    });

  // Changes the given fields in several documents at once. Other fields stay unchanged.
  router.put('/ui/documents/collection', (request, response) => {
    const { doc_ids = [], data = {} } = request.body ?? {};
    // Looks up every document before the first change. If one id is unknown or belongs to somebody
    // else, `findOwn` throws and none of the documents is changed.
    const found: StoredDocument[] = doc_ids.map((id: unknown) =>
      findOwn(service, request, String(id)),
    );
    for (const document of found) {
      for (const name of ['file_date', 'document_type', 'description'] as const) {
        // Tests for the key and not for the value, so that a client can clear a field by sending
        // null.
        if (name in data) document[name] = data[name];
      }
      // Attributes are merged by key: {a: 1, b: 2} with {b: 3} sent becomes {a: 1, b: 3}. Without
      // sent attributes, the stored ones remain.
      document.attributes = { ...document.attributes, ...data.attributes };
    }
    response.json({});
  });
  router.get('/ui/lookup/document-categories', (_request, response) => {
    response.json({ items: ['Licenses', 'Pay & tax', 'Training'] });
  });
  router.get('/ui/bootstrap/company-info', (_request, response) => {
    response.json({ policy: { doctype_required: false } });
  });
  router.get(
    [
      '/ui/screen/tovu.program.ui.docupload.screen.UiScreen_DocUpload',
      '/ui/screen/tovu.pr.tax.ui.webservice.docupload.UiScreen_TaxDocument',
    ],
    (_request, response) => {
      const items = ['data_retention_enabled', 'view_document_type'];
      response.json({ items: items.map((id) => ({ id, visible: true })) });
    },
  );
  return router;
}

/** The content of the documents. Its addresses aren't part of the REST interface. */
export function contentRoutes(service: Service) {
  const router = Router();
  router.use(checkSession(service));
  router
    .route('/:id')
    .get((request, response) => {
      const { content, file_name } = findDocument(service, request);
      if (!content) throw notFound('The content');
      // Sends the file as a download, since it must not run scripts in the pages of other users.
      response.set('X-Content-Type-Options', 'nosniff').attachment(file_name).type(content.type);
      response.send(content.data);
    })
    .post(express.raw({ type: () => true, limit: '30mb' }), (request, response) => {
      const document = findOwn(service, request);
      // The body is no Buffer if the request came without one. It then counts as an empty file,
      // which still sets `content` and so makes the document appear in the list.
      const data = Buffer.isBuffer(request.body) ? request.body : Buffer.alloc(0);
      // The parser's limit is higher than this one, so that files somewhat too large get this
      // message and not the parser's error. Exactly 5,000,000 bytes still pass.
      if (data.length > LARGEST) throw new Refusal(413, { message: 'Files can be up to 5 MB.' });
      document.content = { type: request.get('Content-Type') ?? 'application/octet-stream', data };
      // The measured size replaces the one that the client announced when it created the record.
      document.file_size = data.length;
      response.status(204).end();
    });
  return router;
}
