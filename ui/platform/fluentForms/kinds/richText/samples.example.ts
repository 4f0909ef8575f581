/*
 * Holds an example field for each kind of rich text; the values are HTML except for
 * `text-area-with-tags`, whose value is plain text.
 */
import type { Samples } from '../Samples.example';

export const samples: Samples<'richText'> = {
  'text-editor': { value: '<p>Dear <b>Amélie</b>, your shift begins at 8.</p>' },
  'text-editor-with-tags': {
    value: '<p>Dear {FIRST_NAME},</p>',
    uiTypeProps: { eventId: 1, download: '/ta/rest/ui/notifications/tags' },
  },
  'text-area-with-tags': { value: 'Hello {FIRST_NAME}', uiTypeProps: { eventId: 1 } },
  'offer-letter-editor-with-placeholders': {
    value: '<p>Dear <strong>{APPLICANT_NAME}</strong>,</p>',
  },
};
