// Starts the demo server on a fixed port, since browser storage is tied to the origin.
import { type RunningServer, startServer } from '@/server/startServer';
import type { WebApp } from '@/server/web/routes';

const usualPort = 8420;

export async function serveOnFixedPort(web: WebApp): Promise<RunningServer> {
  const port = Number(process.env.PORT ?? usualPort);
  if (!Number.isInteger(port) || port < 0 || port > 65535) {
    throw new Error(`PORT is "${process.env.PORT}", which is no port.`);
  }
  try {
    const server = await startServer({ port, web });
    console.log(`\n  Open ${server.url} and type the church keyword "lighthouse".\n`);
    return server;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    throw new Error(
      `Port ${port} is taken. Name another one in the setting PORT, for example PORT=${port + 1}.`,
    );
  }
}
