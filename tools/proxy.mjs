// What the development server hands on to the world behind the app.
const target = `http://127.0.0.1:${process.env.BACKEND_PORT}`;

export default {
  '/api': { target },
  '/services': { target, ws: true },
  '/stand-in': { target },
  '/getAllDocuments': { target },
  '/socket.io': { target, ws: true },
};
