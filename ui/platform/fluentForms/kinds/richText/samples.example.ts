import type { Samples } from '../Samples.example';

export const samples: Samples<'richText'> = {
  'text-editor': { value: '<p>Dear <b>Amélie</b>, your shift begins at 8.</p>' },
};
