// The addresses that the development server passes on to the stand-in world.
const target = `http://127.0.0.1:${process.env.BACKEND_PORT}`;

export default {
  '/api': { target },
  '/services': { target, ws: true },
  '/stand-in': { target },
  '/getAllDocuments': { target },
  '/socket.io': { target, ws: true },
};
