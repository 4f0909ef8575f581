import { type Response, Router } from 'express';
import type { Applicant } from '../data/applicants';
import type { Employee } from '../data/employees';
import { getEmployee, getSignedIn } from '../people';
import { drawPortrait } from '../portraits';
import { notFound } from '../refusals';
import type { Service } from '../Service';
import { readVisible, requireRight } from './employeeRoutes';

const EMPLOYEE_PHOTO = '/ui/employees/:id/profile/photo';
const APPLICANT_PHOTO = '/ui/recruitment/applicants/:id/profile/photo';

/** The pictures themselves. Pages without a session, such as the gallery, show them too. */
export function publicPhotoRoutes(service: Service) {
  const router = Router();
  router.get(EMPLOYEE_PHOTO, (request, response) => {
    sendPhoto(response, getEmployee(service, request.params.id));
  });
  router.get(APPLICANT_PHOTO, (request, response) => {
    sendPhoto(response, getApplicant(service, request.params.id));
  });
  return router;
}

export function photoRoutes(service: Service) {
  const router = Router();
  router.delete('/ui/my-profile/personal/photo', (request, response) => {
    removePhoto(response, getSignedIn(service, request));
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

function getApplicant({ data }: Service, id: string) {
  const applicant = data.applicants.find(({ account_id }) => account_id === Number(id));
  if (!applicant) throw notFound(`The applicant ${id}`);
  return applicant;
}

function sendPhoto(response: Response, person: Employee | Applicant) {
  if (!person.hasPhoto) throw notFound('The photo');
  response.type('svg').send(drawPortrait(person.account_id));
}

function removePhoto(response: Response, person: Employee | Applicant) {
  if (!person.hasPhoto) throw notFound('The photo');
  person.hasPhoto = false;
  response.json({ success: true });
}
