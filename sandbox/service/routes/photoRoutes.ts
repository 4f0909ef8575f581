/*
 * Serves, stores, crops and removes the pictures of employees and applicants. The state has two
 * parts: `hasPhoto` tells whether a person has a picture at all, and `photo` holds the file of an
 * employee, with its crop. Someone with `hasPhoto` but no `photo` gets a drawn portrait, so both
 * have to change together. Uploads and crops put a new `photo` object on the signed-in employee,
 * and the public routes read it at the next request.
 */
import { randomUUID } from 'node:crypto';
import express, { type Response, Router } from 'express';
import type { Applicant } from '../data/applicants';
import type { Employee, PhotoCrop, StoredPhoto } from '../data/employees';
import { languageOf, text } from '../data/languages';
import { getEmployee, getSignedIn, photoOriginAddress } from '../people';
import { drawPortrait } from '../portraits';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';
import { readVisible, requireRight } from './employeeRoutes';

const OWN_PHOTO = '/ui/my-profile/personal/photo';
const EMPLOYEE_PHOTO = '/ui/employees/:id/profile/photo';
const APPLICANT_PHOTO = '/ui/recruitment/applicants/:id/profile/photo';

/** The content of the photos. Pages without a session, such as the gallery, show photos, too. */
export function publicPhotoRoutes(service: Service) {
  const router = Router();
  router.get(EMPLOYEE_PHOTO, (request, response) => {
    const { photo, ...employee } = getEmployee(service, request.params.id);
    if (!photo) return sendPortrait(response, employee);
    const { type, content, crop } = photo;
    // The type comes from the upload, so browsers must keep to it and not guess another one from
    // the bytes.
    response.set('X-Content-Type-Options', 'nosniff');
    // A non-empty `origin` in the query gives the whole file even after a crop, because cropping
    // keeps the uploaded content.
    if (crop && !request.query.origin) response.type('svg').send(drawCropped(photo, crop));
    else response.type(type).send(content);
  });
  router.get(APPLICANT_PHOTO, (request, response) => {
    sendPortrait(response, getApplicant(service, request.params.id));
  });
  return router;
}

export function photoRoutes(service: Service) {
  const router = Router();
  router
    .route(OWN_PHOTO)
    .get((request, response) => {
      response.json(toOrigin(getSignedIn(service, request)));
    })
    .post(express.raw({ type: 'image/*', limit: '30mb' }), (request, response) => {
      const employee = getSignedIn(service, request);
      const type = request.get('Content-Type') ?? '';
      if (!ACCEPTED.includes(type) || !Buffer.isBuffer(request.body)) {
        throw refuse(WRONG_KIND[languageOf(request)]);
      }
      // A new upload starts with equal versions. A later crop changes `version` only. The new
      // object has no `crop`, so the crop of an earlier photo doesn't carry over.
      const version = randomUUID();
      employee.photo = { version, originVersion: version, type, content: request.body };
      employee.hasPhoto = true;
      response.json(toOrigin(employee));
    })
    .delete((request, response) => {
      removePhoto(response, getSignedIn(service, request));
    });
  router.put(`${OWN_PHOTO}/crop`, (request, response) => {
    const employee = getSignedIn(service, request);
    if (!employee.hasPhoto) throw notFound('The photo');
    const { x, y, width, height }: PhotoCrop = request.body ?? {};
    // Number.isFinite converts nothing, so a missing value or the text "10" is refused. `x` and
    // `y` may be 0 or negative, but an area needs a positive size. drawCropped writes these values
    // into markup as they are, so they have to be numbers.
    if (![x, y, width, height].every(Number.isFinite) || !(width > 0 && height > 0)) {
      throw fail(400, 'INCOMPLETE', 'Send "x", "y", "width" and "height".');
    }
    // A drawn portrait has no stored file. The first crop stores the drawing as one, so that there
    // is content to cut from.
    const photo = employee.photo ?? {
      originVersion: 'first',
      type: 'image/svg+xml',
      content: Buffer.from(drawPortrait(employee.account_id)),
    };
    // `version` and `crop` stand after the spread to replace the old values, while `originVersion`
    // stays, as the content is the same.
    employee.photo = { ...photo, version: randomUUID(), crop: { x, y, width, height } };
    response.json(toOrigin(employee));
  });
  router.delete(EMPLOYEE_PHOTO, (request, response) => {
    requireRight(service, request);
    removePhoto(response, readVisible(service, request));
  });
  router.delete(APPLICANT_PHOTO, (request, response) => {
    requireRight(service, request);
    removePhoto(response, getApplicant(service, request.params.id));
  });
  return router;
}

const ACCEPTED = ['image/jpeg', 'image/png', 'image/gif'];
const WRONG_KIND = text(
  'Photos are JPEG, PNG or GIF files. Choose another one.',
  'Fotos sind JPEG-, PNG- oder GIF-Dateien. Wählen Sie eine andere.',
  'Les photos sont des fichiers JPEG, PNG ou GIF. Choisissez-en un autre.',
);

/** The whole photo and its visible part, for the photo editor. */
function toOrigin(employee: Employee) {
  const address = photoOriginAddress(employee);
  return {
    pictureMeta: employee.photo?.crop ?? null,
    pictureOriginSrc: address,
    pictureOriginUrl: address,
    pictureMetaUrl: address && `${OWN_PHOTO}/crop`,
  };
}

/** An SVG image with the visible part of a photo. Browsers turn the photo upright in it, too. */
function drawCropped({ type, content }: StoredPhoto, { x, y, width, height }: PhotoCrop) {
  // The view box picks the part without scaling it: x 10, y 20, width 100 and height 50 give a 100
  // by 50 image that starts at the photo's point (10, 20). The photo is embedded as data because
  // browsers load no other files for an SVG that is shown as an image.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}"><image href="data:${type};base64,${content.toString('base64')}"/></svg>`;
}

function getApplicant({ data }: Service, id: string) {
  const applicant = data.applicants.find(({ account_id }) => account_id === Number(id));
  if (!applicant) throw notFound(`The applicant ${id}`);
  return applicant;
}

function sendPortrait(response: Response, person: Employee | Applicant) {
  if (!person.hasPhoto) throw notFound('The photo');
  response.type('svg').send(drawPortrait(person.account_id));
}

function removePhoto(response: Response, person: Employee | Applicant) {
  if (!person.hasPhoto) throw notFound('The photo');
  person.hasPhoto = false;
  // The public route looks at `photo` before `hasPhoto`, so it would go on sending the upload if
  // this stayed set.
  if ('photo' in person) person.photo = undefined;
  response.json({ success: true });
}
