Pod::Spec.new do |s|
  s.name = 'Iphone'
  s.version = '1.0.0'
  s.summary = 'What the app needs of an iPhone and no package offers.'
  s.author = 'Nave'
  s.homepage = 'https://docs.expo.dev/modules/'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
