import type { Samples } from '../Samples.example';

export const samples: Samples<'identity'> = {
  bsn: { value: '111222333' },
  nin: { value: 'AB123456C' },
  sin: { value: '046454286' },
  ssn: { value: '123456789', uiTypeProps: { isMaskedControl: true, isCanMask: true } },
};
