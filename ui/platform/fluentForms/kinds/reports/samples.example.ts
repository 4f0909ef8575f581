import type { Samples } from '../Samples.example';

export const samples: Samples<'reports'> = {};
