import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { quietService, read, TOLD_IN_FORM } from './siteService';

interface PasswordState {
  /** A moment in UTC; empty as long as the first password holds. */
  changed_at: string;
  /** Asks for the current password and a new one, with the rules for that. */
  form: FormNode;
}

const PATH = '/ui/settings/me/password';

export const loadPasswordForm = () =>
  read<PasswordState>(PATH, { changed_at: '', form: { type: 'form', children: [] } });

/** Changes the password, unless somebody has done so since the form was loaded. */
export const changePassword = (entries: FormValues, { changed_at }: PasswordState) =>
  quietService.confirm<Pick<PasswordState, 'changed_at'>>(
    quietService.put(PATH, entries, undefined, TOLD_IN_FORM),
    {
      sample: { changed_at: '' },
      readAnew: loadPasswordForm,
      isSaved: (stored) => stored.changed_at !== changed_at,
    },
  );
