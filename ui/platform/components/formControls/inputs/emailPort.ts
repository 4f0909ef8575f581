import type { MouseEvent } from 'react';

/** Where the phone shell has a mail composer, it is opened here in place of the link's address. */
export const emailPort = {
  open(_address: string, _event: MouseEvent) {},
};
