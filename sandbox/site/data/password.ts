import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { quietService, read, TOLD_IN_FORM } from './siteService';

interface PasswordState {
  /** When the password was last changed, in UTC. Empty as long as the user has the initial password. */
  changed_at: string;
  /** The fields for the current and the new password, with the rules for passwords. */
  form: FormNode;
}

const PATH = '/ui/settings/me/password';

export const loadPasswordForm = () =>
  read<PasswordState>(PATH, { changed_at: '', form: { type: 'form', children: [] } });

/** If the response is lost, a new `changed_at` shows that the password was changed. */
export const changePassword = (entries: FormValues, { changed_at }: PasswordState) =>
  quietService.confirm<Pick<PasswordState, 'changed_at'>>(
    quietService.put(PATH, entries, undefined, TOLD_IN_FORM),
    {
      sample: { changed_at: '' },
      readAnew: loadPasswordForm,
      isSaved: (stored) => stored.changed_at !== changed_at,
    },
  );
