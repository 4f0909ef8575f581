export { AiAgentTable as Display } from './AiAgentTable';
export { enrichAdvanceTablePayload as enrichPayload } from './enrichAdvanceTablePayload';
export { findTableGap as findGap } from './findTableGap';
