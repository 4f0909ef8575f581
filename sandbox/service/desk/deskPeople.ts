/** One goes by a short name, the other by the whole one. */
export const TOM = { nickname: 'Tom', firstName: 'Thomas', surname: 'Okafor' };
export const MARA = { nickname: '', firstName: 'Mara', surname: 'Lindqvist' };
