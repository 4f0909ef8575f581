import { CustomFormModel } from '../../../ui/platform/forms/customForms/CustomFormModel';
import type {
  CustomForm,
  CustomFormField,
  CustomFormValue,
  ServerForm,
} from '../../../ui/platform/forms/customForms/customFormTypes';
import { holds } from './holds';
import { pickChanges } from './saveChanges';
import { quietService, readList, TOLD_IN_FORM } from './siteService';

const PATH = '/ui/forms/custom';
const SAMPLE = { id: 1, name: '', pages: [{ number: 1, fields: [{ id: 1, type: '' }] }] };

const toForm = (form: ServerForm) => CustomFormModel.customForm(undefined, form);
const readAnew = () => readList<ServerForm>(`${PATH}/1`, SAMPLE);

/** The scanned form that the user has to fill in. */
export const loadForm = async (): Promise<CustomForm> => toForm(await readAnew());

/** The fields' values by id, as the service expects them. */
const readValues = (fields: CustomFormField[]) =>
  Object.fromEntries(
    CustomFormModel.buildPageData({ number: 0, fields }).fields.map(({ id, value }) => [
      id,
      value ?? null,
    ]),
  );

/** Changes a value on a page of the form, and saves it. The radio buttons of a group share a value. */
export async function savePage(
  { id, pages }: CustomForm,
  number: number,
  field: CustomFormField,
  value: CustomFormValue,
) {
  const isMeant = (other: CustomFormField) =>
    other.id === field.id || (field.type === 'RADIO_BUTTON' && other.name === field.name);
  const old = pages.find((page) => page.number === number)?.fields ?? [];
  const known = readValues(old);
  const changes = pickChanges(
    readValues(old.map((other) => (isMeant(other) ? { ...other, value } : other))),
    known,
  );
  // Only the changes are sent, since another tab may have filled in other fields.
  const data = {
    number,
    fields: Object.entries(changes).map(([name, entry]) => ({ id: Number(name), value: entry })),
    _known: known,
  };
  const saving = quietService.put(`${PATH}/${id}/pages/${number}`, data, undefined, TOLD_IN_FORM);
  const isSaved = ({ pages: stored = [] }: ServerForm) => {
    const fields = stored.flatMap((page) => page.fields ?? []);
    return holds(Object.fromEntries(fields.map((entry) => [entry.id, entry.value])), changes);
  };
  return toForm(
    await quietService.confirm<ServerForm>(saving, { sample: SAMPLE, readAnew, isSaved }),
  );
}

/** Signs a field with the signature that the user has just given. */
export async function signField({ id }: CustomForm, fieldId: number) {
  const path = `${PATH}/${id}/actions/sign/${fieldId}`;
  const signing = quietService.put(path, undefined, undefined, TOLD_IN_FORM);
  const isSaved = ({ is_locked }: ServerForm) => Boolean(is_locked);
  return toForm(
    await quietService.confirm<ServerForm>(signing, { sample: SAMPLE, readAnew, isSaved }),
  );
}
