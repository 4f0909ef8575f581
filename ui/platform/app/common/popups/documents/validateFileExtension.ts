import { localize } from '@tovu/i18n';
import { ERROR_CODE } from '../../../../components/LibraryConstants';
import type { FormError } from '../../../../components/messages/FormError';
import './texts';

/** Files that can't be uploaded, whatever other extensions are accepted. */
export const BLOCKED_FILE_EXTENSIONS = [
  'exe',
  'bat',
  'cmd',
  'pl',
  'com',
  'ini',
  'cgi',
  'sh',
  'heic',
  'hif',
  'heif',
  'apk',
  'html',
  'pkg',
  'rpm',
] as const;

/** Checks a file's extension. If `accepted` is empty, all extensions are accepted that aren't blocked. */
export function validateFileExtension(
  { name }: Pick<File, 'name'>,
  accepted: readonly string[] = [],
): { isExtensionValid: true; error?: undefined } | { isExtensionValid: false; error: FormError } {
  const extension = name.split('.').pop()?.toLowerCase() ?? '';
  const isBlocked = BLOCKED_FILE_EXTENSIONS.some((blocked) => blocked === extension);
  if (!isBlocked && (!accepted.length || accepted.includes(extension))) {
    return { isExtensionValid: true };
  }
  const error = {
    errorCode: ERROR_CODE.INVALID_FORMAT,
    template: `{fieldLabel} ${localize('core.invalidFileExtension')}`,
    parameters: [
      { name: 'fieldLabel', value: localize('core.file'), isFieldLabel: true },
      { name: '0', value: name },
    ],
  };
  return { isExtensionValid: false, error };
}
