export { AiAgentTable as Display } from './AiAgentTable';
