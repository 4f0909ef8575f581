export { findTableGap as findGap } from '../table/findTableGap';
export { AiAgentPaginatorTable as Display } from './AiAgentPaginatorTable';
