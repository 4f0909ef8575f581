export { AiAgentQuickForm as Display } from './AiAgentQuickForm';
export { enrichQuickFormPayload as enrichPayload } from './enrichQuickFormPayload';
export { findFormGap as findGap } from './findFormGap';
