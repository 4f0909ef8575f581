export { AiAgentTable as Display } from './AiAgentTable';
export { findTableGap as findGap } from './findTableGap';
