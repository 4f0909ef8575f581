export { AiAgentPaginatorTable as Display } from './AiAgentPaginatorTable';
