'use strict';
// Where phones and tablets at home find this computer.

const fs = require('node:fs');
const { connect } = require('node:net');
const os = require('node:os');

const isPrivate = address => /^(10|192\.168|172\.(1[6-9]|2\d|3[01]))\./.test(address);

/// Undefined when it is in no home network. `links` has a folder for each interface.
exports.findPlace = (interfaces = os.networkInterfaces(), links = '/sys/class/net') => {
    const has = (name, part) => fs.existsSync(`${links}/${name}/${part}`);
    const below = name => fs.readdirSync(`${links}/${name}`).filter(part => part.startsWith('lower_')).map(part => part.slice(6));
    // A VPN and the networks of virtual machines have none.
    const hasDevice = name => has(name, 'device') || below(name).some(hasDevice);
    const places = Object.entries(interfaces).flatMap(([label, addresses]) => {
        const [name] = label.split(':'); // "eth0:1" is a further address of eth0
        return addresses.filter(({ family, address }) => family === 'IPv4' && isPrivate(address) && hasDevice(name))
            .map(({ address }) => ({ address, isWireless: has(name, 'phy80211') }));
    });
    return places.find(({ isWireless }) => isWireless) ?? places[0]; // a tablet has no cable
};

/// Such as "laptop.local", where avahi-daemon already answers to it: that outlives a new address.
exports.findName = address => new Promise(done => {
    const service = connect('/run/avahi-daemon/socket').setEncoding('utf8').setTimeout(2000, () => service.destroy());
    service.on('error', () => {}).on('close', () => done());
    service.on('data', answer => {
        done(answer.match(/^\+ .* (\S+\.local)$/m)?.[1]);
        service.destroy();
    });
    service.write(`RESOLVE-ADDRESS ${address}\n`);
});
