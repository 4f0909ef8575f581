/*
 * Shows one scanned form, takes the values typed into it page by page, and lets the employee sign
 * it. Each employee's values and signatures are kept in `service.data.filledForms`, which
 * `findFilled` sets up on first use. Handlers that return the form's state do so through
 * `describe`. Once there is any signature, the whole form is locked and values can no longer be
 * saved.
 */
import { type Request, Router } from 'express';
import { craneForm, createFilledForm, type PaperField } from '../data/customForms';
import { drawPaper } from '../drawPaper';
import { getSignedIn } from '../people';
import { readChanges } from '../readChanges';
import { fail, notFound } from '../refusals';
import type { Service } from '../Service';
import { signField, takeSignature } from './signatureRoutes';

const FORM = '/ui/forms/custom/:form';

/** The scanned form that the signed-in employee fills in and signs. */
export function customFormRoutes(service: Service) {
  const router = Router();

  // Stores a newly created form right away, so that later requests, and the changes made to
  // `values` in place, work on the same object.
  const findFilled = (request: Request) => {
    if (Number(request.params.form) !== craneForm.id) {
      throw notFound(`The form ${request.params.form}`);
    }
    const employee = getSignedIn(service, request);
    const filled = service.data.filledForms.get(employee.account_id) ?? createFilledForm(employee);
    service.data.filledForms.set(employee.account_id, filled);
    return filled;
  };
  const findPage = (request: Request) => {
    const page = craneForm.pages.find(({ number }) => number === Number(request.params.page));
    if (!page) throw notFound(`The page ${request.params.page}`);
    return page;
  };
  // One signature makes every field read-only, not just the signed one. A signature's properties
  // are spread last and so take precedence over the field's own; `print` is kept out of the
  // answer.
  const describe = (request: Request) => {
    const { values, signatures } = findFilled(request);
    const isSigned = Object.keys(signatures).length > 0;
    const describeField = ({ print: _, isReadOnly, ...field }: PaperField) => ({
      ...field,
      _access: { edit: !isReadOnly && !isSigned },
      value: values[field.id] ?? null,
      ...signatures[field.id],
    });
    return {
      id: craneForm.id,
      name: craneForm.name,
      description: craneForm.description,
      is_locked: isSigned,
      pages: craneForm.pages.map(({ number, size, fields }) => ({
        number,
        size,
        _links: { preview: `/ta/rest/ui/forms/custom/${craneForm.id}/pages/${number}/scan` },
        fields: fields.map(describeField),
      })),
    };
  };

  router.get('/ui/forms/custom', (_request, response) => {
    const { id, name } = craneForm;
    response.json({ forms: [{ id, name }] });
  });
  router.get(FORM, (request, response) => {
    response.json(describe(request));
  });
  router.get(`${FORM}/pages/:page/scan`, (request, response) => {
    response.type('svg').send(drawPaper(findPage(request)));
  });
  router.put(`${FORM}/pages/:page`, (request, response) => {
    const { values, signatures } = findFilled(request);
    if (Object.keys(signatures).length) throw fail(409, 'SIGNED', 'The form is signed already.');
    // Only fields of the page in the address are accepted. The loop turns a list such as `[{ id:
    // 3, value: 'A' }]` into `{ 3: 'A' }`, the form that `values` has. Values are assigned after
    // the loop, so one unknown field means that none are saved.
    const known = new Set(findPage(request).fields.map(({ id }) => id));
    const { fields = [], _known } = request.body ?? {};
    const body: Record<string, unknown> = { ...(_known && { _known }) };
    for (const { id, value } of fields) {
      if (!known.has(id)) throw fail(400, 'UNKNOWN_FIELD', `There is no field ${id} on the page.`);
      body[id] = value;
    }
    Object.assign(values, readChanges(request, values, { body }));
    response.json(describe(request));
  });
  router.put(`${FORM}/actions/sign/:field`, (request, response) => {
    // Called for its effects: it refuses an unknown form and makes sure that the employee's filled
    // form is stored before the signature is added.
    findFilled(request);
    const employee = getSignedIn(service, request);
    const { picture } = takeSignature(service, request, employee.account_id);
    signField(service, employee, Number(request.params.field), picture);
    response.json(describe(request));
  });
  return router;
}
