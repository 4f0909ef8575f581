import { createServer } from 'node:http';
import express from 'express';
import { servePages } from './servePages';
import { createService } from './service/createService';

const port = Number(process.env.PORT ?? 4000);
const app = express();
const server = createServer(app);

app.use(createService(server));
await servePages(app, server);

server.once('error', (error) => {
  const isTaken = 'code' in error && error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${port} is taken: set PORT to another one.` : error);
  process.exit(1);
});
server.listen(port, () => console.log(`Worvio runs at http://localhost:${port}/`));
