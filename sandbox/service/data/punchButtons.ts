import type { Text } from './languages';

/** The buttons of the punch clock, in the order shown. */
export const punchButtons: { type: string; icon: string; label: Text; customId?: number }[] = [
  {
    type: 'PUNCH_IN',
    icon: 'icon-punch-in',
    label: { en: 'Clock in', de: 'Kommen', fr: 'Pointer l’entrée' },
  },
  {
    type: 'PUNCH_OUT',
    icon: 'icon-punch-out',
    label: { en: 'Clock out', de: 'Gehen', fr: 'Pointer la sortie' },
  },
  {
    type: 'CHANGE_CCS',
    icon: 'icon-split',
    label: { en: 'Change cost center', de: 'Umbuchen', fr: 'Changer de centre' },
  },
  {
    type: 'CUSTOM_PUNCH',
    icon: 'icon-outlined-success',
    label: { en: 'Safety check', de: 'Prüfrunde', fr: 'Contrôle' },
    customId: 31,
  },
];
