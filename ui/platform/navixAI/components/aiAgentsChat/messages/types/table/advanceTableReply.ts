export { AiAgentTable as Display } from './AiAgentTable';
export { enrichAdvanceTablePayload as enrichPayload } from './enrichAdvanceTablePayload';
