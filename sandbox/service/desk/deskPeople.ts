/** An agent of the support chat who has a nickname. The other agent only has a full name. */
export const TOM = { nickname: 'Tom', firstName: 'Thomas', surname: 'Okafor' };
export const MARA = { nickname: '', firstName: 'Mara', surname: 'Lindqvist' };
