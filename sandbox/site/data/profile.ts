/*
 * Loads a user's record as a form tree and saves the values that differ from the known ones. The
 * same load serves to check a save that its answer doesn't confirm.
 */
import { FormModel } from '../../../ui/platform/forms/FormModel';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { holds } from './holds';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { read } from './siteService';

const PATH = '/ui/my-profile/personal';

const PROFILE: Sample<FormNode> = { type: 'form', children: [] };

/** Loads the user's whole record, with the fields and layout of its form. */
export const loadProfile = () => read<FormNode>(PATH, PROFILE);

export const saveProfile = (values: FormValues, known: FormValues) =>
  saveChanges<FormNode, FormValues>(PATH, values, known, {
    sample: PROFILE,
    readAnew: loadProfile,
    // The stored record is a form tree while the changes are plain values by name, so it's
    // converted before the two are compared.
    isSaved: (stored, changes) => holds(new FormModel(stored).toValues(), changes),
  });
