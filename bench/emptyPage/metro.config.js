// As the app's own, without the check of what the app loads at its start.
const config = require('../../metro.config');

config.serializer.experimentalSerializerHook = () => {};

module.exports = config;
