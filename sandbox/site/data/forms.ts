import { CustomFormModel } from '../../../ui/platform/forms/customForms/CustomFormModel';
import type {
  CustomForm,
  CustomFormPage,
  ServerForm,
} from '../../../ui/platform/forms/customForms/customFormTypes';
import { quietService, read, siteService } from './siteService';

const PATH = '/ui/forms/custom';
const SAMPLE = { id: 1, name: '', pages: [{ number: 1, fields: [{ id: 1, type: '' }] }] };

const toForm = (form: ServerForm) => CustomFormModel.customForm(undefined, form);
const readAnew = () => read<ServerForm>(`${PATH}/1`, SAMPLE);

/** The one scanned form that waits for the person. */
export const loadForm = async (): Promise<CustomForm> => toForm(await readAnew());

/** Saves a page as it is filled in now. */
export async function savePage(form: CustomForm, page: CustomFormPage) {
  const saving = quietService.put(
    `${PATH}/${form.id}/pages/${page.number}`,
    CustomFormModel.buildPageData(page),
  );
  const isSaved = () => true;
  return toForm(
    await quietService.confirm<ServerForm>(saving, { sample: SAMPLE, readAnew, isSaved }),
  );
}

/** Puts the signature that was just given into its box. */
export async function signField(form: CustomForm, fieldId: number) {
  const signing = siteService.put(`${PATH}/${form.id}/actions/sign/${fieldId}`);
  const isSaved = ({ is_locked }: ServerForm) => Boolean(is_locked);
  return toForm(
    await siteService.confirm<ServerForm>(signing, { sample: SAMPLE, readAnew, isSaved }),
  );
}
