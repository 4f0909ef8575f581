/*
 * Merges the fields for pay, companies, cost centers, people, places, recruiting and surveys into
 * the `editors` record of the `lookup` chunk, in which `createLoadedEditor` finds a component by
 * its name.
 */
import { companiesEditors } from '../kinds/companies/companiesEditors';
import { costCentersEditors } from '../kinds/costCenters/costCentersEditors';
import { payEditors } from '../kinds/pay/payEditors';
import { peopleEditors } from '../kinds/people/peopleEditors';
import { placesEditors } from '../kinds/places/placesEditors';
import { recruitingEditors } from '../kinds/recruiting/recruitingEditors';
import { surveysEditors } from '../kinds/surveys/surveysEditors';

export const editors = {
  ...payEditors,
  ...companiesEditors,
  ...costCentersEditors,
  ...peopleEditors,
  ...placesEditors,
  ...recruitingEditors,
  ...surveysEditors,
};
